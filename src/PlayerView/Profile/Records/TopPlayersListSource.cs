namespace Viruzurive.PlayerView.Profile.Records;

public sealed class TopPlayersListSource : ObjectUnderProfiler, ITopPlayersListSource
{
    public void GetPlayersFrom(string tableId, TopPlayersListLoadedDelegate? loadedCallback) { }
}
