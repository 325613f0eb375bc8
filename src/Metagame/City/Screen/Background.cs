/*
 * Loads the city's large picture and puts it into the scene. A builder loads the sprite and hands
 * over a background, whose resource later draws it on a view object; the view carries the renderer
 * and children such as the walking folk. The loading operation joins the two, registers the view
 * and passes the picture's rectangle to the camera as its scroll area. The background must
 * therefore be available from the city graphics before that operation runs.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Screens;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.City.Screen;

/// <summary>The one large picture on which the city stands.</summary>
public interface IBackground
{
    IBackgroundResource resource { get; }
    void ReleaseResources();

    /// <summary>The picture's rectangle in the world. Its middle is that of the world.</summary>
    Rectangle worldRect { get; }
}

public interface IBackgroundResource
{
    void ConnectToView(IBackgroundView view);
}

public interface IBackgroundView
{
    event Action OnViewDestroyed;

    /// <summary>The component of this type on the background's object, or a new one there.</summary>
    T AddComponent<T>()
        where T : Component, new();
    void AddChild(SceneObject child);
}

public interface IBackgroundBuilder
{
    /// <param name="builtCallback">Called with the background; with null when there is no picture.</param>
    void Build(Action<IBackground?> builtCallback);
}

public interface IBackgroundViewBuilder
{
    IBackgroundView Build();
}

public sealed class SpriteBackground(IAsset<Sprite> spriteProvider) : ObjectUnderProfiler, IBackground
{
    /// <summary>
    /// The asset must already be loaded here, since both initialisers dereference it; the builder
    /// creates this object after checking that it isn't null.
    /// </summary>
    public IBackgroundResource resource { get; } = new SpriteBackgroundResource(spriteProvider.asset!);
    /// <summary>
    /// Starting at minus half the size puts the middle at the origin: a sprite of 40 by 24 spans
    /// -20 to 20 across and -12 to 12 upwards.
    /// </summary>
    public Rectangle worldRect { get; } = new(-spriteProvider.asset!.size / 2, spriteProvider.asset.size);

    public void ReleaseResources() => spriteProvider.Release();

    private sealed class SpriteBackgroundResource(Sprite sprite) : IBackgroundResource
    {
        public void ConnectToView(IBackgroundView view)
        {
            SpriteRenderer renderer = view.AddComponent<SpriteRenderer>();
            // The background is painted once while the camera rests.
            (renderer.sprite, renderer.sortingOrder, renderer.stands) = (sprite, int.MinValue, true);
        }
    }
}

public sealed class SpriteBackgroundBuilder(string spritePath, IAssetsProvider assetsProvider) : ObjectUnderProfiler, IBackgroundBuilder
{
    public void Build(Action<IBackground?> builtCallback) =>
        assetsProvider.LoadAsset<Sprite>(spritePath, loaded => builtCallback(loaded.asset is null ? null : new SpriteBackground(loaded)));
}

public sealed class BackgroundView : ReleasableComponent, IBackgroundView
{
    public event Action? OnViewDestroyed;

    /// <summary>
    /// An existing component is looked for first, so asking twice for the same type doesn't add a
    /// second one.
    /// </summary>
    public T AddComponent<T>()
        where T : Component, new() => Find<T>() ?? sceneObject.Add<T>();

    public void AddChild(SceneObject child) => child.transform.SetParent(transform);

    /// <summary>
    /// The base class cleans up before listeners hear of the destruction.
    /// </summary>
    protected override void Destroyed()
    {
        base.Destroyed();
        OnViewDestroyed?.Invoke();
    }
}

public sealed class SceneObjectBackgroundViewBuilder : IBackgroundViewBuilder
{
    public IBackgroundView Build() => new SceneObject("background").Add<BackgroundView>();
}

public sealed class BackLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IBackground background = servicesProvider.Require<ICityGraphics>().background;
        IBackgroundView view = new SceneObjectBackgroundViewBuilder().Build();
        background.resource.ConnectToView(view);
        SceneObject folk = new("folk");
        folk.Add<TownFolk>();
        view.AddChild(folk);
        servicesProvider.Register(view, GameData.CityBuilder);
        // The camera component is optional here, but it has to be registered before this step, or
        // it gets no scroll area and doesn't fit itself to the picture.
        servicesProvider.Get<CityBuilderCamera>()?.SetScrollParameters(servicesProvider.Require<ITouchProvider>(), background.worldRect);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
