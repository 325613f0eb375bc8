/*
 * Passes the clicked answer on through an event; whoever listens must call Destroy, since an
 * answer doesn't close the window.
 */
namespace Viruzurive.PlayerView.Profile.Cloud;

public sealed class ContinueGameRequestView : Widget, IContinueGameRequestView
{
    public event Action<bool>? OnContinueGameWaySelected;

    public void Show() => Open();

    public void ContinueGameWaySelected(bool startNewGame) => OnContinueGameWaySelected?.Invoke(startNewGame);

    public void Destroy()
    {
        CloseInstantly();
        Release();
    }
}
