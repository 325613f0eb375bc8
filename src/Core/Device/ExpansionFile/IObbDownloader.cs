namespace Viruzurive.Core.Device.ExpansionFile;

/// <summary>Brings the file that a store delivers beside the game, on platforms where it does.</summary>
public interface IObbDownloader
{
    /// <summary>The folder of such files; none without external storage.</summary>
    string? expansionFilePath { get; }

    /// <summary>The path of the main expansion file; null until it has been downloaded.</summary>
    string? mainExpansionFilePath { get; }
    bool downloadInProgress { get; }
    void Fetch();

    /// <summary>One of the downloader's own texts, in the player's language.</summary>
    string GetText(string key);
}
