namespace Viruzurive.PlayerView.Profile.Records;

public interface IRecordsRequestsSender
{
    /// <param name="tableId">"tower", or the id of an arena event.</param>
    void GetRecordsTable(string tableId, TopPlayersListLoadedDelegate? loadedCallback);
}
