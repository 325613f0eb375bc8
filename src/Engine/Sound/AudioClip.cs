namespace Viruzurive.Engine.Sound;

/// <summary>One recorded sound or piece of music. Only its length is known until somebody plays it.</summary>
/// <param name="name">The clip's name, by which it can be removed from a playlist.</param>
public sealed class AudioClip(string name, string file)
{
    private readonly Lazy<float> length = new(() => OggLength.Read(file));

    public string name { get; } = name;
    public string file { get; } = file;
    public float lengthSeconds => length.Value;

    public override string ToString() => name;
}
