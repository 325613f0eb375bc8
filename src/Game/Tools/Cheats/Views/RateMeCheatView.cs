/*
 * Passes the clicks for showing and resetting the rating request on as events, and does neither
 * itself.
 */
namespace Viruzurive.Game.Tools.Cheats.Views;

public sealed class RateMeCheatView : CheatPanel
{
    public event Action? OnShowRateMeClicked;
    public event Action? OnResetRateMeClicked;

    public void OnShowRateMeButtonClick() => OnShowRateMeClicked?.Invoke();

    public void OnResetRateMeButtonClick() => OnResetRateMeClicked?.Invoke();
}
