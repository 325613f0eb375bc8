using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Pictures;
using Viruzurive.Game.Core.Lifetime;
using Viruzurive.Game.Core.Windows.Elements;

namespace Viruzurive.Game.BattleView.Hud;

/// <summary>Beside the zone of a spell that is being placed: cast it there, or don't.</summary>
public sealed class ZoneChooseUI : ComponentUnderProfiler
{
    private const float Seen = .1f;

    public event Action? OnAcceptButtonClicked;
    public event Action? OnCancelButtonClicked;

    public required ChangeMaterialButton acceptButton { get; init; }
    /// <summary>From the point of the field to the panel's pivot, in units of the panel.</summary>
    public Vector3 offset { get; set; }
    public Vector3 worldPosition { get; private set; }
    public Camera? worldCamera { get; private set; }

    private CanvasGroup canvasGroup => Get<CanvasGroup>();

    public void Show(bool show)
    {
        CanvasGroup group = canvasGroup;
        (group.alpha, group.interactable, group.blocksPointer) = (show ? 1 : 0, show, show);
    }

    public void SetWorldPosition(Camera worldCamera, Vector2 worldPosition) => (this.worldCamera, this.worldPosition) = (worldCamera, new(worldPosition, 0));
    public void SetAcceptButtonEnabled(bool enabled) => acceptButton.SetEnabled(enabled);
    public void AcceptButtonClicked() => OnAcceptButtonClicked?.Invoke();
    public void CancelButtonClicked() => OnCancelButtonClicked?.Invoke();

    public void UpdatePosition()
    {
        if (worldCamera is null) return;
        transform.position = worldCamera.WorldCameraToUISpace(worldPosition);
        transform.localPosition += offset;
    }

    protected override void Created() => Show(false);

    // The camera has moved by then.
    protected override void LateFrame()
    {
        if (canvasGroup.alpha > Seen) UpdatePosition();
    }
}
