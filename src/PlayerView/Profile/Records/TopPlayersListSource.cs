namespace Viruzurive.PlayerView.Profile.Records;

public interface ITopPlayersListSource
{
    void GetPlayersFrom(string tableId, TopPlayersListLoadedDelegate? loadedCallback);
}

/// <summary>A table that nobody keeps: it never answers.</summary>
public sealed class TopPlayersListSource : ObjectUnderProfiler, ITopPlayersListSource
{
    public void GetPlayersFrom(string tableId, TopPlayersListLoadedDelegate? loadedCallback) { }
}
