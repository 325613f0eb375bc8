namespace Viruzurive.PlayerView.Profile.Records;

/// <summary>A table that nobody keeps: it never answers.</summary>
public sealed class TopPlayersListSource : ObjectUnderProfiler, ITopPlayersListSource
{
    public void GetPlayersFrom(string tableId, TopPlayersListLoadedDelegate? loadedCallback) { }
}
