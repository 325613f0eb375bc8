using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleScene.Hud;

/// <summary>The panel beside a spell's zone while it is being placed, with buttons to cast the spell there or to cancel.</summary>
public sealed class ZoneChooseUI : ComponentUnderProfiler
{
    private const float Seen = .1f;

    public event Action? OnAcceptButtonClicked;
    public event Action? OnCancelButtonClicked;

    public required ChangeMaterialButton acceptButton { get; init; }

    /// <summary>The distance from the point of the field to the panel's pivot, in units of the panel.</summary>
    public Vector3 offset { get; set; }
    public Vector3 worldPosition { get; private set; }
    public Camera? worldCamera { get; private set; }

    private CanvasGroup canvasGroup => Get<CanvasGroup>();

    public void Show(bool show)
    {
        CanvasGroup group = canvasGroup;
        (group.alpha, group.interactable, group.blocksPointer) = (show ? 1 : 0, show, show);
    }

    public void SetWorldPosition(Camera worldCamera, Vector2 worldPosition) =>
        (this.worldCamera, this.worldPosition) = (worldCamera, new(worldPosition, 0));

    public void SetAcceptButtonEnabled(bool enabled) => acceptButton.SetEnabled(enabled);

    public void AcceptButtonClicked() => OnAcceptButtonClicked?.Invoke();

    public void CancelButtonClicked() => OnCancelButtonClicked?.Invoke();

    public void UpdatePosition()
    {
        if (worldCamera is null)
            return;
        transform.position = worldCamera.WorldCameraToUISpace(worldPosition);
        transform.localPosition += offset;
        StayWithinReach();
    }

    protected override void Created() => Show(false);

    // The panel follows the field, so it is placed after the camera has moved.
    protected override void LateFrame()
    {
        if (canvasGroup.alpha > Seen)
            UpdatePosition();
    }

    // The zone may lie at the edge of the screen or beyond it. The buttons stay in the part of the screen that the panel's parent leaves
    // them.
    private void StayWithinReach()
    {
        RectTransform panel = (RectTransform)transform;
        Rectangle room = UiGameHud.GetScreenRect((RectTransform)panel.parent!),
            own = UiGameHud.GetScreenRect(panel);
        Vector2 shift = Vector2.Max(room.Lower - own.Lower, Vector2.Zero) + Vector2.Min(room.Upper - own.Upper, Vector2.Zero);
        panel.position += new Vector3(shift, 0);
    }
}
