/*
 * Flies a number of icons from one point to another along bent paths, with a glowing place at both
 * ends. ShowAnimation is to be called once per object: it locks input, pulses the source and
 * starts one Fly routine for each icon, a little after one another. An arriving icon pulses the
 * target, and the last one unlocks input and calls finishCallback. The two finished flags, set by
 * the last pulse at either end, let TryEnd destroy the object once both are done.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.PlayerView.Storehouse.Flight;

/// <summary>The flight of a handful of icons. Its object is destroyed when the flight is over.</summary>
public sealed class ResourceCollectAnimationControl : ComponentUnderProfiler
{
    private const float LeastWay = 1e-5f;
    private const int PathResolution = 10;
    private const float ManyIcons = 4; // from so many on it glitters in full

    private bool fromAnimationFinished;
    private bool toAnimationFinished;
    private IInputBlocker? locked;

    public required Func<Transform, ResourceCollectAncorView> _ancorTemplate { get; init; }
    public required Func<Transform, Image> _objectTemplate { get; init; }
    public required Transform _ancorsRoot { get; init; }
    public required Transform _objectsRoot { get; init; }

    /// <summary>The farthest that a path bends to a side.</summary>
    public float _deviation { get; init; }
    public Easing _easing { get; init; } = Easing.OutQuad;
    public float _moveDuration { get; init; } = 1;
    public float _perCountDelay { get; init; } = .1f;
    public int _fromCount { get; init; } = 2;
    public float _fromDelay { get; init; } = .3f;

    /// <param name="deviate">The bend of the path, as a share of the farthest one between -1 and 1.</param>
    /// <param name="arrived">Called for each icon that arrives.</param>
    public void ShowAnimation(
        Sprite? fromSprite,
        Sprite? toSprite,
        Vector3 from,
        Vector3 to,
        float particlesScale,
        int count,
        IInputBlocker? inputBlocker,
        Func<float> deviate,
        Action arrived,
        Action? finishCallback
    )
    {
        // With no icons there is no last one to report the end, so the object is cleared away and
        // the caller told at once, before input is locked.
        if (count == 0)
        {
            sceneObject.Destroy();
            finishCallback?.Invoke();
            return;
        }
        // One icon gives 0, two give 1/3, and four or more give 1.
        float glitter = Math.Min(1, (count - 1) / (ManyIcons - 1));
        ResourceCollectAncorView source = AddAncor(from, fromSprite, particlesScale, glitter),
            target = AddAncor(to, toSprite, 1, glitter);
        locked = inputBlocker;
        locked?.LockInput();
        StartRoutine(PulseSource(source));
        // The flights last equally long and start in the order of their index, so the icon marked
        // as last is also the last to arrive.
        for (int i = 0; i < count; i++)
            StartRoutine(Fly(i, isLast: i == count - 1));

        IEnumerator Fly(int index, bool isLast)
        {
            yield return Wait.Seconds(_perCountDelay * index);
            Image icon = _objectTemplate(_objectsRoot);
            icon.sprite = fromSprite;
            if (fromSprite is not null)
                icon.rectangle.size = fromSprite.size * particlesScale;
            icon.transform.position = from;
            // The bend is drawn once for each icon, so the icons can spread over different paths.
            yield return world
                .tweens.Along(
                    () => icon.transform.position,
                    value => icon.transform.position = value,
                    [Bend(from, to, deviate()), to],
                    _moveDuration,
                    PathResolution
                )
                .Ease(_easing)
                .For(this);
            arrived();
            icon.sceneObject.active = false;
            // A further arrival cuts the running pulse short. Just the last pulse calls back, so
            // the target's object lives until every icon has come.
            target.Animate(isLast, () =>
            {
                target.sceneObject.Destroy();
                toAnimationFinished = true;
                TryEnd();
            });
            if (!isLast)
                yield break;
            // The player gets control back and the caller is told at the last arrival, without
            // waiting for the glow to fade. The object itself lives on until TryEnd.
            Unlock();
            finishCallback?.Invoke();
        }
    }

    // Input is unlocked also when the screen is left while icons still fly.
    protected override void Destroyed() => Unlock();

    /// <summary>
    /// Forgetting the blocker makes a second call harmless: after a full flight Destroyed calls
    /// this again, and the input must not be unlocked twice.
    /// </summary>
    private void Unlock()
    {
        locked?.UnlockInput();
        locked = null;
    }

    private ResourceCollectAncorView AddAncor(Vector3 at, Sprite? sprite, float scale, float glitter)
    {
        ResourceCollectAncorView ancor = _ancorTemplate(_ancorsRoot);
        ancor.transform.position = at;
        ancor.Init(sprite, scale, glitter);
        return ancor;
    }

    /// <summary>
    /// Starts a pulse every _fromDelay seconds, cutting short one that still runs. _fromCount must
    /// be at least 1, because the last pulse is what sets fromAnimationFinished.
    /// </summary>
    private IEnumerator PulseSource(ResourceCollectAncorView source)
    {
        for (int i = 0; i < _fromCount; i++)
        {
            source.Animate(i == _fromCount - 1, () =>
            {
                source.sceneObject.Destroy();
                fromAnimationFinished = true;
                TryEnd();
            });
            yield return Wait.Seconds(_fromDelay);
        }
    }

    private Vector3 Bend(Vector3 from, Vector3 to, float share)
    {
        // Normalizing a way of no length would give NaN, so for a very short one the sideways
        // direction is zero and the path does not bend.
        Vector3 way = to - from,
            along = way.Length() > LeastWay ? Vector3.Normalize(way) : Vector3.Zero;
        // Halfway along, then sideways at a right angle in the screen plane. From (0, 0, 0) to
        // (100, 0, 0) with a share of 1 and a _deviation of 130 this gives (50, -130, 0); a share
        // of -1 gives (50, 130, 0).
        return from + way / 2 + Vector3.Cross(along, Vector3.UnitZ) * (share * _deviation);
    }

    private void TryEnd()
    {
        if (fromAnimationFinished && toAnimationFinished)
            sceneObject.Destroy();
    }
}
