using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Controls;
using Viruzurive.Engine.Pictures;
using Viruzurive.Game.Core.Lifetime;

namespace Viruzurive.Game.BattleView.Hud;

/// <summary>Beside the zone of a spell: cast it there, or don't.</summary>
public sealed class ZoneChooseUI : ComponentUnderProfiler
{
    private Vector2 worldPosition;
    private Camera? worldCamera;

    public event Action? OnAcceptButtonClicked;
    public event Action? OnCancelButtonClicked;

    public required CanvasGroup canvasGroup { get; init; }
    public required Button acceptButton { get; init; }

    public void Show(bool show)
    {
        (canvasGroup.alpha, canvasGroup.interactable, canvasGroup.blocksPointer) = (show ? 1 : 0, show, show);
        if (show) UpdatePosition();
    }

    public void SetWorldPosition(Camera worldCamera, Vector2 worldPosition)
    {
        (this.worldCamera, this.worldPosition) = (worldCamera, worldPosition);
        UpdatePosition();
    }

    public void SetAcceptButtonEnabled(bool enabled) => acceptButton.interactable = enabled;
    public void AcceptButtonClicked() => OnAcceptButtonClicked?.Invoke();
    public void CancelButtonClicked() => OnCancelButtonClicked?.Invoke();

    public void UpdatePosition()
    {
        if (worldCamera is not null) transform.position = new(worldCamera.WorldToScreen(worldPosition), 0);
    }

    protected override void Created() => Show(false);

    protected override void LateFrame()
    {
        if (canvasGroup.alpha > .1f) UpdatePosition();
    }
}
