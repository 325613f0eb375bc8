/*
 * Binds a table's id to the sender of requests, so that callers can load the table without knowing
 * either; the sender's answer goes straight to their callback.
 */
namespace Viruzurive.PlayerView.Profile.Records;

/// <param name="records">None when the table could not be had.</param>
public delegate void TopPlayersListLoadedDelegate(IReadOnlyList<IPlayerRecordInfo>? records);

public interface IRegimeTopPlayersList
{
    void Load(TopPlayersListLoadedDelegate? loadedCallback);
}

public sealed class RegimeTopPlayersList(string regimeId, IRecordsRequestsSender request) : ObjectUnderProfiler, IRegimeTopPlayersList
{
    public void Load(TopPlayersListLoadedDelegate? loadedCallback) => request.GetRecordsTable(regimeId, loadedCallback);
}
