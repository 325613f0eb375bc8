/*
 * Hears the progress of a fetch: the total first, then the count after each chunk.
 */
namespace Viruzurive.PlayerView.Profile.Platform;

public interface IRemoteSavesFetchProgressListener
{
    void SavesChunksQuantityReceived(int chunksTotal);
    void SaveChunkDownloaded(int chunksReadyTotal, int chunksTotal);
}
