namespace Viruzurive.Core.Services;

/// <summary>The link by which the player has opened the game, or has come back to it.</summary>
/// <param name="link">The link's address; empty when the player opened the game without one.</param>
/// <param name="userFolder">Where a second copy of the game leaves the link that has started it, since only one can run.</param>
public sealed class OpeningLink(string link, string userFolder)
{
    private const string FileName = "link.txt";

    public string url { get; private set; } = link;

    /// <summary>Leaves a link for the copy of the game that runs already.</summary>
    public static void Leave(string link, string userFolder) => File.WriteAllText(Path.Combine(userFolder, FileName), link);

    /// <summary>Takes over a link that the player has followed since the game was started.</summary>
    public void Refresh()
    {
        string file = Path.Combine(userFolder, FileName);
        if (!File.Exists(file))
            return;
        try
        {
            url = File.ReadAllText(file);
            File.Delete(file);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"OpeningLink.Refresh ~ [{file}] can't be taken: {fault.Message}");
        }
    }
}
