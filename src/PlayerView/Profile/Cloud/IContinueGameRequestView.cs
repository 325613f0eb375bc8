namespace Viruzurive.PlayerView.Profile.Cloud;

public interface IContinueGameRequestView
{
    /// <summary>The argument tells whether a new game starts.</summary>
    event Action<bool> OnContinueGameWaySelected;

    void Show();
    void Destroy();
}
