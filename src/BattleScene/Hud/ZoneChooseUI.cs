using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleScene.Hud;

/// <summary>The panel beside a spell's zone while it is being placed, with buttons to cast the spell there or to cancel.</summary>
public sealed class ZoneChooseUI : HudPart
{
    private const float Seen = .1f;

    /// <summary>Where the panel may go, in its own widths and heights, the best place first.</summary>
    private static readonly Vector2[] asides =
    [
        new(0, 0),
        new(0, -.5f),
        new(-.6f, 0),
        new(.6f, 0),
        new(0, -1),
        new(-1.1f, 0),
        new(1.1f, 0),
        new(-1.1f, -1),
        new(1.1f, -1),
        new(-1.8f, 0),
        new(1.8f, 0),
        new(0, -2),
    ];

    /// <summary>Which of these places the panel has. It stays there until it covers somebody, or the zone moves.</summary>
    private int aside;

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
        (this.worldCamera, this.worldPosition, aside) = (worldCamera, new(worldPosition, 0), 0);

    public void SetAcceptButtonEnabled(bool enabled) => acceptButton.SetEnabled(enabled);

    public void AcceptButtonClicked() => OnAcceptButtonClicked?.Invoke();

    public void CancelButtonClicked() => OnCancelButtonClicked?.Invoke();

    public void UpdatePosition()
    {
        if (worldCamera is null)
            return;
        transform.position = worldCamera.WorldCameraToUISpace(worldPosition);
        transform.localPosition += offset;
        Vector3 wanted = transform.position;
        if (IsFree(wanted, aside))
            return;
        for (aside = 0; aside < asides.Length; aside++)
            if (IsFree(wanted, aside))
                return;
        aside = 0;
        StepAside(wanted, aside);
    }

    protected override void Created() => Show(false);

    // The panel follows the field, so it is placed after the camera has moved.
    protected override void LateFrame()
    {
        if (canvasGroup.alpha > Seen)
            UpdatePosition();
    }

    /// <summary>Puts the panel there, and tells whether it covers nobody. Whoever clicks on a fighter there would hit a button.</summary>
    private bool IsFree(Vector3 wanted, int place) => !CoveredFighters.IsAnyIn(scene, StepAside(wanted, place));

    // The zone may lie at the edge of the screen or beyond it. The buttons stay in the part of the screen that the panel's parent leaves
    // them.
    private Rectangle StepAside(Vector3 wanted, int place)
    {
        RectTransform panel = (RectTransform)transform;
        panel.position = wanted;
        Rectangle room = UiGameHud.GetScreenRect((RectTransform)panel.parent!),
            own = UiGameHud.GetScreenRect(panel);
        own = own with { Lower = own.Lower + asides[place] * own.Size };
        Vector2 within = Vector2.Max(room.Lower - own.Lower, Vector2.Zero) + Vector2.Min(room.Upper - own.Upper, Vector2.Zero);
        panel.position += new Vector3(asides[place] * own.Size + within, 0);
        return own with { Lower = own.Lower + within };
    }
}
