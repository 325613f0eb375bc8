namespace Viruzurive.PlayerView.Profile.Records;

/// <param name="records">None when the table could not be had.</param>
public delegate void TopPlayersListLoadedDelegate(IReadOnlyList<IPlayerRecordInfo>? records);

public interface IRegimeTopPlayersList
{
    void Load(TopPlayersListLoadedDelegate? loadedCallback);
}
