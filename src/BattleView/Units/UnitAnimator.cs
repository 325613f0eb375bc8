using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Common.Chance;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleView.Units;

/// <summary>Plays the movements of a fighter on the side that is seen, and turns it into four directions.</summary>
public sealed class UnitAnimator : UnitAnimatorBase
{
    private const int SortingSkeleton = 5;

    private JointedFigure active = null!;
    private Action? _onDone;
    private string sourceAnimationName = "";
    private string blendAnimationName = "";
    private bool currentIsFront;
    private float scale = 1;
    private bool titan;

    /// <summary>A marked moment of a movement: a blow that lands, a foot on the ground.</summary>
    public event Action<string>? OnMark;

    public float animSpeed { get; init; } = 1;

    /// <summary>The fighter's walking speed, in cells per second.</summary>
    public float movementSpeed { get; init; } = 1;

    /// <summary>The share of a slide's movement that passes before it sets off.</summary>
    public float moveDelay { get; init; } = .3f;
    public MoveTypeEnum moveType { get; init; } = MoveTypeEnum.DEFAULT_STYLE;
    public float mixDuration { get; init; } = .1f;

    public IntVector2 direction { get; private set; }

    /// <summary>Whether the front and the back figure are mirrored.</summary>
    public bool flipX { get; private set; }
    public bool isFront => active == _front;
    public JointedFigure skeletonFront => _front;
    public JointedFigure skeletonBack => _back;

    /// <summary>The figure that is visible now: the front or the back one.</summary>
    public JointedFigure shown => active;

    /// <summary>The last movement is over, and nothing follows it by itself.</summary>
    public bool isStill => active.current is null or { isEnded: true };

    public void Init(bool titan)
    {
        (this.titan, scale) = (titan, 1);
        active = _front;
        _front.clearsWhenDisabled = _back.clearsWhenDisabled = true;
        Begin(_back, _idle);
        Begin(_front, _idle);
        Play(_idle, null);
    }

    /// <summary>Plays a movement. If it is playing already it goes on, and the new callback is dropped.</summary>
    public TrackEntry? Play(string srcAnim, Action? onDone)
    {
        if (srcAnim.Length == 0 || srcAnim == sourceAnimationName && currentIsFront == isFront)
            return active.current;
        _onDone?.Invoke();
        (blendAnimationName, sourceAnimationName, currentIsFront, _onDone) = (srcAnim, srcAnim, isFront, onDone);
        return Begin(active, srcAnim);
    }

    public TrackEntry? PlayLooped(string srcAnim)
    {
        TrackEntry? entry = Play(srcAnim, null);
        if (entry is not null)
            entry.loop = true;
        return entry;
    }

    public TrackEntry? PlayIdleAnimation(Action? onDone) => Play(_idle, onDone);

    public TrackEntry? PlayMoveAnimation(Action? onDone) => Play(_move, onDone);

    public TrackEntry? ShowHit(Action? onDone) => Play(_hit, onDone);

    public void ShowFun()
    {
        if (_fun.Count > 0)
            Play(_fun[SharedRandomGenerator.self.Get(0, _fun.Count)], null);
    }

    /// <summary>Forgets what is playing, so that the same movement can be begun again.</summary>
    public void FlashAnimation() => (_onDone, sourceAnimationName) = (null, "");

    public void SetDirection(IntVector2 dir)
    {
        (bool front, flipX) = dir switch
        {
            { x: >= 1 } => (true, false),
            { x: <= -1 } => (false, false),
            { y: >= 1 } => (false, true),
            _ => (true, true),
        };
        direction = dir;
        active = front ? _front : _back;
        if (!active.sceneObject.active)
        {
            if (front)
                ShowFront();
            else
                ShowBack();
            active.ClearTrack();
            Begin(active, blendAnimationName.Length > 0 && mixDuration != 0 ? blendAnimationName : _idle);
            active.UpdatePose(0);
        }
        Vector3 size = new Vector3(flipX ? -1 : 1, 1, 1) * scale;
        transform.localScale = titan ? size * titanHeightMod : size;
    }

    public string CombineAnimationName(string anim) => CombineAnimationName(anim, isFront);

    public static string CombineAnimationName(string anim, bool front) => anim + (front ? "_front" : "_back");

    public float GetAnimationSpeed() => GameService.FastMove ? 1 : animSpeed;

    public float GetMovementSpeed() =>
        GameService.FastMove ? GameService.ResourceManager.gameConfig?.noAnimationsMoveSpeed ?? movementSpeed : movementSpeed;

    public void ApplySortingIndex(int index) => _front.sortingOrder = _back.sortingOrder = index + SortingSkeleton;

    /// <summary>Gives the long shadows their place on the ground.</summary>
    public void ApplyShadowIndex(int index)
    {
        foreach (JointedFigure side in (ReadOnlySpan<JointedFigure>)[_front, _back])
            if (side.sceneObject.Find<FigureShadow>() is { } shadow)
                shadow.sortingOrder = index;
    }

    public void ApplySortingLayer(string sortingLayerName) => _front.sortingLayer = _back.sortingLayer = sortingLayerName;

    public void Hide() => SetAlpha(0);

    public void SetAlpha(float alpha) => _front.alpha = _back.alpha = alpha;

    /// <summary>Puts the fighter back to its first state: no movement, fully visible.</summary>
    public void Restart()
    {
        world.tweens.Kill(this);
        _front.Restart();
        _back.Restart();
        FlashAnimation();
        SetAlpha(1);
    }

    /// <summary>Lets a hidden fighter appear.</summary>
    public IEnumerator FadeOutCoroutine(float start, float duration)
    {
        yield return Wait.Seconds(start);
        for (float t = 0; t < duration; t += world.time.delta)
        {
            SetAlpha(t / duration);
            yield return Wait.EndOfFrame;
        }
        SetAlpha(1);
    }

    /// <summary>Takes away what effects have left hanging on the model.</summary>
    public void ClearAnimatorsParent()
    {
        for (int i = Model.children.Count - 1; i >= 0; i--)
            if (Model.children[i] is { } child && child != _front.transform && child != _back.transform)
                child.sceneObject.Destroy();
    }

    public void ShowScenarioEffect(float duration, float pause, float maxW, Easing ease, Vector4 color, int loops)
    {
        DoBlink(_back, duration, pause, maxW, ease, color, loops);
        DoBlink(_front, duration, pause, maxW, ease, color, loops);
    }

    private static void DoBlink(Renderer renderer, float duration, float pause, float maxW, Easing ease, Vector4 color, int loops)
    {
        renderer.world.tweens.Kill(renderer);
        renderer.blinkColor = color with { W = maxW };
        Tween fade = renderer
            .world.tweens.To(() => renderer.blinkColor.W, w => renderer.blinkColor = color with { W = w }, 0, duration)
            .Ease(ease);
        renderer
            .world.tweens.Sequence()
            .Append(fade)
            .AppendDelay(pause)
            .Loops(loops)
            .For(renderer)
            .Then(() => renderer.blinkColor = default);
    }

    /// <summary>Ends the movement of a fighter who is gone, so that nobody waits for it.</summary>
    protected override void Disabled() => End();

    private TrackEntry Begin(JointedFigure figure, string anim)
    {
        TrackEntry entry = figure.SetAnimation(CombineAnimationName(anim, figure == _front));
        entry.mixDuration = mixDuration;
        entry.Complete += OnAnimationEnd;
        entry.End += OnAnimationEnd;
        entry.Event += OnMarkPassed;
        return entry;
    }

    private void OnAnimationEnd(TrackEntry entry)
    {
        // This is the late end of an older movement, which no longer counts.
        if (entry != active.current || sourceAnimationName.Length == 0)
            return;
        End();
        if (blendAnimationName == _hit)
            blendAnimationName = "";
    }

    private void OnMarkPassed(TrackEntry entry, string mark)
    {
        if (entry == active.current)
            OnMark?.Invoke(mark);
    }

    private void End()
    {
        Action? told = _onDone;
        (_onDone, sourceAnimationName) = (null, "");
        told?.Invoke();
    }
}
