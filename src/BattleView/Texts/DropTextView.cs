using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Units;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Texts;

/// <summary>
/// A number or a word that jumps out of a fighter and goes with it. Elements that the player's fighter has gained fly on from here to their
/// counters, and count when they arrive.
/// </summary>
public sealed class DropTextView : ComponentUnderProfiler
{
    private const float AboveHead = 1.5f;
    private const float SpaceAbove = 150;
    private const float SecondsAfterEvent = 1;
    private const float LineHeight = 31;
    private const float LiftPace = 14;

    private Transform? owner;
    private UnitView? playerView;
    private Vector3 correctionShift;
    private TokenEntry? resource;
    private RectTransform? moveTarget;
    private Action? onApply;
    private float lift;
    private float lifted;

    public required IFieldScene scene { get; init; }
    public required SceneObject _flyViewOrigin { get; init; }
    public required Label _text { get; init; }
    public required DrawnNumber number { get; init; }
    public required Image icon { get; init; }
    public required string _animationName { get; init; }
    public required Animator _animator { get; init; }

    /// <summary>Whether elements gained by the player's side fly to their counters.</summary>
    public bool showTeam1TokenAnimation { get; set; } = true;

    /// <param name="o">The place on the ground that the text follows.</param>
    public void StartTextAtimation(Unit player, string text, string color, Transform o) => Start(player, text, color, o, null);

    public void StartAtimation(Unit player, TokenTypeEnum type, string text, string color, Transform o) =>
        Start(player, text, color, o, DropIcons.NameOf(type));

    /// <param name="isUniversal">Whether this element is one of several that are gained together.</param>
    /// <param name="onApply">Called once, when the gain may appear in the counter.</param>
    public void StartResourceAnimation(Unit player, TokenEntry res, bool isUniversal, Transform o, Action? onApply)
    {
        Start(player, $"+{res.power}", "heal", o, isUniversal ? DropIcons.Universal : DropIcons.NameOf(res.type));
        (resource, this.onApply) = (res, onApply);
        moveTarget = scene.hud.FindCounter(res.type);
    }

    /// <summary>Calculates how far the text has to sink so that nothing of it is cut off.</summary>
    public Vector3 CalcEffectCorrction(Vector3 pos) => new(0, Math.Max(pos.Y + SpaceAbove - scene.gameCamera.GetUpperLimit(), 0), 0);

    /// <summary>Called when the text has jumped: a gained element sets off to its counter now.</summary>
    public void AnimationEvent()
    {
        if (
            showTeam1TokenAnimation
            && moveTarget is not null
            && resource is { } gained
            && playerView?.unit is { } unit
            && unit.team.isPlayers
        )
            DropTextTemplates.CreateFlyView(scene, _flyViewOrigin).AnimationEvent(moveTarget.position, gained, onApply);
        else
            onApply?.Invoke();
        (moveTarget, onApply) = (null, null);
        sceneObject.Destroy(SecondsAfterEvent);
    }

    /// <summary>Moves the text up to make room for the next one.</summary>
    public void Lift(float lines = 1) => lift += lines * LineHeight * transform.localScale.Y;

    protected override void LateFrame()
    {
        lifted = float.Lerp(lifted, lift, 1 - MathF.Exp(-LiftPace * world.time.delta));
        Place();
    }

    private void Start(Unit player, string text, string color, Transform o, string? picture)
    {
        (owner, playerView) = (o, scene.groundView.GetUnitById(player));
        bool isNumber = DrawnNumber.CanShow(text);
        if (isNumber)
            number.Show(text, DropIcons.KindOf(color), scene.groundView.resources.pictures);
        else
            _text.text = UIUnitDropText.Colorize(text, color);
        icon.sprite = picture is null ? null : DropIcons.Get(world, picture);
        icon.rectangle.anchoredPosition = new(-number.width / 2 - icon.rectangle.sizeDelta.X / 2, icon.rectangle.anchoredPosition.Y);
        correctionShift = CalcEffectCorrction(o.position + HeadOffset);
        _animator.Bind("AnimationEvent", AnimationEvent);
        _animator.Play(_animationName);
        Place();
    }

    private Vector3 HeadOffset =>
        playerView.Exists() ? new(0, (playerView.animator.gameHeight + AboveHead) * playerView.animator.modelScale, 0) : Vector3.Zero;

    // Puts the text over the fighter's head. The text lies on the canvas, where places are measured in the screen's pixels.
    private void Place()
    {
        if (owner is null)
            return;
        Vector3 at = owner.position + HeadOffset - correctionShift;
        Camera camera = scene.gameCamera.sceneCamera;
        float unit = scene.hud.scaleFactor;
        Vector2 pixel = camera.WorldToScreen(new(at.X, at.Y)) + new Vector2(0, lifted * unit);
        transform.position = new(pixel.X, Math.Min(pixel.Y, camera.pixelSize.Y - LineHeight * transform.localScale.Y * unit), 0);
    }
}
