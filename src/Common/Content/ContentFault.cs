namespace Viruzurive.Common.Content;

/// <param name="File">The file's path below the content folder.</param>
/// <param name="Path">The place in the file; empty for the whole of it.</param>
/// <param name="Reason">What is wrong, as the end of the sentence that file and path begin.</param>
public readonly record struct ContentFault(string File, string Path, string Reason)
{
    public override string ToString() => Path.Length == 0 ? $"{File}: {Reason}" : $"{File}, {Path}: {Reason}";
}
