using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Messages;

public sealed class ComicsStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IComicsStorage
{
    public const string STORAGE_ID = "comics";

    /// <summary>The comic at the start of the game, which is always unlocked.</summary>
    private const string StartComics = "START_COMICS";

    public bool IsComicsUnlocked(string comicsId) => comicsId == StartComics || GetFlag("COM_" + comicsId);

    public void SetComicsUnlocked(string comicsId) => SetFlag("COM_" + comicsId, true);
}
