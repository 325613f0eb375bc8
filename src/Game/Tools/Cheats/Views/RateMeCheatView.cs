namespace Viruzurive.Game.Tools.Cheats.Views;

public sealed class RateMeCheatView : CheatPanel
{
    public event Action? OnShowRateMeClicked;
    public event Action? OnResetRateMeClicked;

    public Button[] buttons { get; set; } = [];

    /// <summary>There is nobody who could ask.</summary>
    public void TurnOff()
    {
        foreach (Button button in buttons) (button.interactable, button.offReason) = (false, new("Rating", "This game doesn't ask for it."));
    }

    public void OnShowRateMeButtonClick() => OnShowRateMeClicked?.Invoke();
    public void OnResetRateMeButtonClick() => OnResetRateMeClicked?.Invoke();
}
