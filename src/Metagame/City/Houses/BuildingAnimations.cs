/*
 * Runs the occasional animations at the houses, from placing them to choosing when they play. A
 * house's look calls ConnectTo, which shows and places an animation for that grade or hides it.
 * The same CityBuildingAnimationView also sits in the pool, where it can be chosen only while it
 * is visible. The timer takes one from the pool, waits for its OnAnimationFinished, and puts it
 * back after a rest. Nothing plays until StartTimer is called.
 */
using Viruzurive.Core.Device;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Houses;

/// <summary>Shows or hides a short animation at a house, for one of its grades.</summary>
public interface ICityBuildingAnimation
{
    void ConnectTo(ICityBuildingView view);
}

/// <summary>
/// Does nothing if the view knows no animation with this id.
/// </summary>
public sealed class VisibleCityBuildingAnimation(int animationId, Vector2 position, float scale, int sortingOrder)
    : ObjectUnderProfiler,
        ICityBuildingAnimation
{
    public void ConnectTo(ICityBuildingView view)
    {
        if (view.GetAnimationView(animationId) is not { } animation)
            return;
        animation.Show();
        animation.MoveTo(position);
        animation.Scale(scale);
        animation.SetSortingOrder(sortingOrder);
    }
}

/// <summary>
/// Needed because the animation's object outlives a change of grade: without it, one shown for an
/// earlier grade would stay on.
/// </summary>
public sealed class InvisibleCityBuildingAnimation(int animationId) : ObjectUnderProfiler, ICityBuildingAnimation
{
    public void ConnectTo(ICityBuildingView view) => view.GetAnimationView(animationId)?.Hide();
}

public interface ICityBuildingAnimationView
{
    int animationId { get; }
    void Show();
    void Hide();
    void MoveTo(Vector2 position);
    void Scale(float scale);
    void SetSortingOrder(int order);
}

public interface ICityBuildingTempAnimator
{
    /// <summary>Raised when the animation has been played once.</summary>
    event Action<ICityBuildingTempAnimator> OnAnimationFinished;

    bool CanPlayAnimation();
    void PlayAnimation();
}

/// <summary>An animation that plays once whenever it is asked for.</summary>
public sealed class CityBuildingTempAnimation : ComponentUnderProfiler
{
    /// <summary>
    /// Run is the trigger that starts the clip, and Finished is the name under which Created binds
    /// OnFinished. Both must match what the animator uses, or the end is never reported.
    /// </summary>
    internal const string Run = "Run",
        Finished = "OnFinished";

    public event Action? OnAnimationFinished;

    public void Play() => Get<Animator>().Trigger(Run);

    public void OnFinished() => OnAnimationFinished?.Invoke();

    protected override void Created() => Get<Animator>().Bind(Finished, OnFinished);
}

/// <summary>An animation that is seen now and then at one house. It is made when it is first shown.</summary>
public sealed class CityBuildingAnimationView(
    int animationId,
    IViewTemplate<CityBuildingTempAnimation> animationPrefab,
    Transform animationParent
) : ObjectUnderProfiler, ICityBuildingAnimationView, ICityBuildingTempAnimator
{
    /// <summary>
    /// Null until the first Show. The fields below keep the placement meanwhile, so the setters
    /// work before and after it.
    /// </summary>
    private CityBuildingTempAnimation? tempComponent;
    private Vector2 position;
    private float scale = 1;
    private int sortingOrder;

    public event Action<ICityBuildingTempAnimator>? OnAnimationFinished;

    public int animationId { get; } = animationId;

    public void Show()
    {
        if (tempComponent is null)
        {
            tempComponent = animationPrefab.Instantiate(animationParent);
            Place();
        }
        tempComponent.sceneObject.active = true;
    }

    /// <summary>
    /// Keeps the object for the next Show. While hidden, it fails CanPlayAnimation and the pool
    /// passes it over.
    /// </summary>
    public void Hide()
    {
        if (tempComponent is not null)
            tempComponent.sceneObject.active = false;
    }

    public void MoveTo(Vector2 position)
    {
        this.position = position;
        Place();
    }

    public void Scale(float scale)
    {
        this.scale = scale;
        Place();
    }

    public void SetSortingOrder(int order)
    {
        sortingOrder = order;
        Place();
    }

    /// <summary>
    /// Checks the whole hierarchy, so an animation whose house is switched off can't be chosen
    /// either.
    /// </summary>
    public bool CanPlayAnimation() => tempComponent.Exists() && tempComponent.sceneObject.activeInHierarchy;

    /// <summary>
    /// Call it only when CanPlayAnimation is true, since the component must exist.
    /// </summary>
    public void PlayAnimation()
    {
        tempComponent!.OnAnimationFinished += Finish;
        tempComponent.Play();
    }

    /// <summary>
    /// Unsubscribes before telling others, so that each run is reported once and a later
    /// PlayAnimation doesn't add a second subscription.
    /// </summary>
    private void Finish()
    {
        tempComponent!.OnAnimationFinished -= Finish;
        OnAnimationFinished?.Invoke(this);
    }

    private void Place()
    {
        if (tempComponent is null)
            return;
        tempComponent.transform.localPosition = new(position, 0);
        tempComponent.transform.localScale = new(scale);
        // Hidden parts are included, or they would appear later with an old order.
        foreach (Renderer part in tempComponent.sceneObject.FindAll<Renderer>(inactiveToo: true))
            part.sortingOrder = sortingOrder;
    }
}

public interface ICityBuildingAnimationsPool
{
    /// <summary>Whether any animation of the pool could play now.</summary>
    bool isNotEmpty { get; }

    /// <summary>Takes an animation out of the pool and plays it.</summary>
    ICityBuildingTempAnimator PlayAnimation();
    void AddAnimation(ICityBuildingTempAnimator animation);
}

public sealed class CityBuildingAnimationsPool(IRandom<int> random) : ICityBuildingAnimationsPool
{
    private readonly List<ICityBuildingTempAnimator> animations = [];

    public bool isNotEmpty => animations.Exists(static animation => animation.CanPlayAnimation());

    /// <summary>
    /// Requires isNotEmpty, since with nothing ready there is no element to take. The chosen one
    /// leaves the list and can't be picked again until AddAnimation returns it.
    /// </summary>
    public ICityBuildingTempAnimator PlayAnimation()
    {
        ICityBuildingTempAnimator[] ready = [.. animations.Where(animation => animation.CanPlayAnimation())];
        // Relies on Range leaving out its upper end: with three ready, the index must be 0, 1 or
        // 2.
        ICityBuildingTempAnimator chosen = ready[random.Range(0, ready.Length)];
        chosen.PlayAnimation();
        animations.Remove(chosen);
        return chosen;
    }

    public void AddAnimation(ICityBuildingTempAnimator animation) => animations.Add(animation);
}

/// <summary>Lets the houses' animations play, one at a time in the whole city.</summary>
public sealed class CityBuildingAnimationsTimer(ICityBuildingAnimationsPool controller, IAnimationsHelpConfig config, IClock clock)
    : ListeningObject
{
    /// <summary>
    /// Entries are added as animations finish, each with the same configured rest, so the first is
    /// the earliest due and the only one to check.
    /// </summary>
    private readonly List<AnimationReturnTimer> animationsToReturn = [];
    private int timeToEnd;
    private bool isAnimationPlaying;

    public void StartTimer()
    {
        Listen(() => clock.OnGameTimeChanged += GameTimeChanged, () => clock.OnGameTimeChanged -= GameTimeChanged);
        timeToEnd = clock.gameTime + config.timeBetweenAnimations;
    }

    /// <summary>
    /// Returns at most one rested animation per call, and does so before the choice, so that it can
    /// be picked at once.
    /// </summary>
    private void GameTimeChanged(int time)
    {
        if (animationsToReturn is [{ } first, ..] && first.timeToEnd <= time)
        {
            controller.AddAnimation(first.animation);
            animationsToReturn.RemoveAt(0);
        }
        if (isAnimationPlaying || time < timeToEnd || !controller.isNotEmpty)
            return;
        isAnimationPlaying = true;
        controller.PlayAnimation().OnAnimationFinished += Finish;
    }

    /// <summary>
    /// Both waits start from the end of the run. With 10 between animations and a rest of 30, a run
    /// ending at 100 lets the next start at 110 and this one return at 130.
    /// </summary>
    private void Finish(ICityBuildingTempAnimator animation)
    {
        animation.OnAnimationFinished -= Finish;
        isAnimationPlaying = false;
        timeToEnd = clock.gameTime + config.timeBetweenAnimations;
        animationsToReturn.Add(new(clock.gameTime + config.resetAnimationTime, animation));
    }

    private sealed record AnimationReturnTimer(int timeToEnd, ICityBuildingTempAnimator animation);
}
