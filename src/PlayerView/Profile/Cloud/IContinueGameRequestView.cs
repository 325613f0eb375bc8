namespace Viruzurive.PlayerView.Profile.Cloud;

public interface IContinueGameRequestView
{
    /// <summary>Gets whether a new game starts.</summary>
    event Action<bool> OnContinueGameWaySelected;

    void Show();
    void Destroy();
}
