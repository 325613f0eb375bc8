namespace Viruzurive.PlayerView.Profile.Records;

public sealed class RegimeTopPlayersList(string regimeId, IRecordsRequestsSender request) : ObjectUnderProfiler, IRegimeTopPlayersList
{
    public void Load(TopPlayersListLoadedDelegate? loadedCallback) => request.GetRecordsTable(regimeId, loadedCallback);
}
