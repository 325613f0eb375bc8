namespace Viruzurive.Common.Content;

/// <summary>Looks at one kind of content without a window and reports every fault that it finds.</summary>
public interface IContentCheck
{
    /// <exception cref="Json.ContentException">A file can't be read: whoever runs the checks tells it, once.</exception>
    void Run(ContentReport report);
}
