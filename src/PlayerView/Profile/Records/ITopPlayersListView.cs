/*
 * Shows rows under a header and tells when it is closed.
 */
namespace Viruzurive.PlayerView.Profile.Records;

public interface ITopPlayersListView
{
    event Action OnViewClosed;

    void FillWith(IReadOnlyList<IPlayerRecordInfo> records, string viewHeaderId);
    void Open();
    void Unload();
}
