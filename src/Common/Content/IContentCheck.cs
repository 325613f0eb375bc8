namespace Viruzurive.Common.Content;

/// <summary>Looks at one kind of content without a window and reports every fault that it finds.</summary>
public interface IContentCheck
{
    void Run(ContentReport report);
}
