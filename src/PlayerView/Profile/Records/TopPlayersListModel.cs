/*
 * Finds the list of a table by its id and lets it load the records.
 */
namespace Viruzurive.PlayerView.Profile.Records;

public interface ITopPlayersListModel
{
    void GetPlayersDataFor(string regimeId, TopPlayersListLoadedDelegate loadedCallback);
}

public sealed class TopPlayersListModel(IReadOnlyDictionary<string, IRegimeTopPlayersList> recordsLists)
    : ObjectUnderProfiler,
        ITopPlayersListModel
{
    public void GetPlayersDataFor(string regimeId, TopPlayersListLoadedDelegate loadedCallback)
    {
        // An unknown id isn't an error: the callback gets an empty list at once, before this
        // method returns.
        if (recordsLists.TryGetValue(regimeId, out IRegimeTopPlayersList? list))
            list.Load(loadedCallback);
        else
            loadedCallback([]);
    }
}
