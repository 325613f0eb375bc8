namespace Viruzurive.PlayerView.Profile.Cloud;

public interface IContinueGameRequestView
{
    /// <summary>Raised when the player has chosen how to go on. The argument tells whether a new game starts.</summary>
    event Action<bool> OnContinueGameWaySelected;

    void Show();
    void Destroy();
}
