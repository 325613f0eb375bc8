/*
 * Shows a special offer's remaining time on a small button and reports clicks on it. Whoever holds
 * the IOffersQuickAccessView shows it, hides it and sets its time; nothing here hides the button
 * when the time has run out.
 */
using Viruzurive.Core.Lifetime;

namespace Viruzurive.PlayerView.MainScreen;

/// <summary>The main screen's button for the special offers at the market.</summary>
public interface IOffersQuickAccessView
{
    event Action OnOpenOffersShop;

    void Show();
    bool visible { get; }
    void Hide();
    void SetTime(int timeTillOfferEnd);
}

public sealed class OffersQuickAccessButton : ComponentUnderProfiler, IOffersQuickAccessView
{
    public event Action? OnOpenOffersShop;

    public required TextTimerView timerView { get; init; }

    public bool visible => sceneObject.active;

    public void Show() => sceneObject.active = true;

    public void Hide() => sceneObject.active = false;

    public void SetTime(int timeTillOfferEnd) => timerView.time = timeTillOfferEnd;

    public void Clicked() => OnOpenOffersShop?.Invoke();
}
