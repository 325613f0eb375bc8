namespace Viruzurive.PlayerView.Profile.Records;

public delegate void TopPlayersListOpenedDelegate(string regimeId);

public interface ITopPlayersList
{
    event TopPlayersListOpenedDelegate OnOpened;

    /// <param name="regimeId">"tower", or the id of an arena event.</param>
    void ShowFor(string regimeId, string viewHeaderId);
}
