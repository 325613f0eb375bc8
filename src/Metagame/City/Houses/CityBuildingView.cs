/*
 * Shows one house of the city as a scene object with a child named "Renderer" for the picture, and
 * lets callers hold it through an interface. The construction timer and the construction animation
 * are attached from templates and have to be there before the house is shown idle, under
 * construction, or asked for its position. ShowConstruction hides the picture and starts the
 * animation; ShowIdle stops the animation and fades the picture in. The animation's end comes back
 * later as OnConstructionAnimationFinished with the house's name.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Metagame.City.Houses;

public interface ICityBuildingView
{
    event Action<string> OnConstructionAnimationFinished;
    event Action OnViewDestroyed;

    /// <summary>Raised when a lesson's hand has clicked the house.</summary>
    event Action<ICityBuildingView> OnSimulateTouch;

    string name { get; set; }
    ITimerView constructionTimerView { get; }
    IConstructionAnimation constructionAnimation { get; }

    /// <summary>The position of the house's building site, to which signs and effects are attached.</summary>
    Vector2 position { get; }

    /// <summary>The component of this type beside the house's picture, or a new one there.</summary>
    T AddComponent<T>()
        where T : Component, new();
    void SetDrawOrder(int order);

    /// <summary>The house's place in the drawing order; 0 without a picture.</summary>
    int drawOrder { get; }
    void MoveTo(float x, float y);
    void Scale(float value);
    void SetBounds(Rectangle bounds);
    bool Contains(Vector2 point);
    void DestroyView();
    void MakeVisible(bool visible);
    void ShowIdle();
    void ShowConstruction(int constructionTime, float scale);
    void UpdateConstructionTime(int constructionTime, float progress);
    bool IsConstructionAnimationPlaying();

    /// <returns>The animation; null when the house has no such animation.</returns>
    ICityBuildingAnimationView? GetAnimationView(int animationId);
}

/// <summary>A house, the site on which its next grade grows, and the clock above that.</summary>
public sealed class CityBuildingView : ReleasableComponent, ICityBuildingView, IPointerClickHandler
{
    /// <summary>
    /// Shorter than the 1.5 seconds in which the building site celebrates, so the house is fully
    /// seen before OnConstructionAnimationFinished comes.
    /// </summary>
    private const float FadeSeconds = 1;

    private readonly List<ICityBuildingAnimationView> animations = [];
    private Rectangle bounds;

    public event Action<string>? OnConstructionAnimationFinished;
    public event Action? OnViewDestroyed;
    public event Action<ICityBuildingView>? OnSimulateTouch;

    public string name
    {
        get => sceneObject.name;
        set => sceneObject.name = value;
    }
    /// <summary>
    /// Null until AttachConstructionTimer has run; ShowIdle and UpdateConstructionTime use it
    /// without asking.
    /// </summary>
    public ITimerView constructionTimerView { get; private set; } = null!;
    public IConstructionAnimation constructionAnimation { get; private set; } = null!;
    public SceneObject buildingRenderer { get; private set; } = null!;
    public Vector2 position => constructionAnimation.position;
    public int drawOrder => buildingRenderer.Find<Renderer>()?.sortingOrder ?? 0;

    public T AddComponent<T>()
        where T : Component, new() => buildingRenderer.Find<T>() ?? buildingRenderer.Add<T>();

    public void SetDrawOrder(int order)
    {
        if (buildingRenderer.Find<Renderer>() is { } renderer)
            renderer.sortingOrder = order;
        // HouseLife adds its own offset to this order, so flags and smoke stay above the picture
        // they belong to.
        buildingRenderer.Find<HouseLife>()?.SetOrder(order);
    }

    public void MoveTo(float x, float y) => transform.position = new(x, y, 0);

    /// <summary>
    /// Scales the picture alone: the building site has a Scale of its own, and the bounds that
    /// Contains uses stay as they were set.
    /// </summary>
    public void Scale(float value) => buildingRenderer.transform.localScale = new(value);

    public void SetBounds(Rectangle bounds) => this.bounds = bounds;

    public bool Contains(Vector2 point)
    {
        if (!sceneObject.activeInHierarchy)
            return false;
        // The bounds hold the middle of the touched area relative to the house, not its corner, so
        // half the size is taken off. A house at (10, 2) with bounds (0, 1.5, 4, 3) is touched
        // from x 8 to 12 and y 2 to 5. The upper edges don't count.
        Vector2 lower = new Vector2(transform.position.X, transform.position.Y) + bounds.Lower - bounds.Size / 2;
        return point.X >= lower.X && point.X < lower.X + bounds.Width && point.Y >= lower.Y && point.Y < lower.Y + bounds.Height;
    }

    public void DestroyView() => sceneObject.DestroyNow();

    /// <summary>
    /// Switches the whole object, so the timer and the building site go with the picture, and
    /// Contains is false while it is hidden.
    /// </summary>
    public void MakeVisible(bool visible) => sceneObject.active = visible;

    public void AttachConstructionTimer(IViewTemplate<ITimerView> template) => constructionTimerView = template.Instantiate(transform);

    public void AttachConstructionAnimation(IViewTemplate<ConstructionAnimation> template)
    {
        constructionAnimation = template.Instantiate(transform);
        Listen(() => constructionAnimation.OnFinished += TellFinished, () => constructionAnimation.OnFinished -= TellFinished);
    }

    public void AttachAnimation(ICityBuildingAnimationView animation) => animations.Add(animation);

    public ICityBuildingAnimationView? GetAnimationView(int animationId) =>
        animations.Find(animation => animation.animationId == animationId);

    /// <summary>Shows the finished house as it appears out of the dust.</summary>
    public void ShowIdle()
    {
        constructionTimerView.Hide();
        // Only starts the celebration, and only if the site was being built. For a house at rest
        // no clip begins, and no end is reported.
        constructionAnimation.Stop();
        if (buildingRenderer.Find<SpriteRenderer>() is null)
            return;
        // ShowConstruction has disabled these renderers, so they are enabled again here, at alpha
        // 0, so that the house doesn't flash up before its fade.
        foreach (SpriteRenderer part in buildingRenderer.FindAll<SpriteRenderer>(inactiveToo: true))
        {
            (part.enabled, part.alpha) = (true, 0);
            world.tweens.To(() => part.alpha, value => part.alpha = value, 1, FadeSeconds).For(part);
        }
        buildingRenderer.Find<HouseLife>()?.Rest(false);
    }

    public void ShowConstruction(int constructionTime, float scale)
    {
        constructionAnimation.Play();
        // Disabling holds even if a fade from ShowIdle is still running, since that changes
        // nothing but alpha. The timer isn't touched here; it appears with UpdateConstructionTime.
        foreach (SpriteRenderer part in buildingRenderer.FindAll<SpriteRenderer>(inactiveToo: true))
            part.enabled = false;
        buildingRenderer.Find<HouseLife>()?.Rest(true);
    }

    public void UpdateConstructionTime(int constructionTime, float progress) => constructionTimerView.Show(constructionTime, progress);

    public bool IsConstructionAnimationPlaying() => constructionAnimation.isPlaying;

    public void PointerClicked(PointerEventData data) => OnSimulateTouch?.Invoke(this);

    protected override void Created() => buildingRenderer = new("Renderer", transform);

    protected override void Destroyed()
    {
        // The base class finishes its own part before listeners hear that the view is gone.
        base.Destroyed();
        OnViewDestroyed?.Invoke();
    }

    private void TellFinished() => OnConstructionAnimationFinished?.Invoke(name);
}
