namespace Viruzurive.Core.Dialogs;

public interface IRateMeController
{
    /// <summary>Asks the player to rate the game, if the time for it is right.</summary>
    void TryShow(RateMeReason reason, string parameters);
}
