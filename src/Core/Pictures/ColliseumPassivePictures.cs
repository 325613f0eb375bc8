using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Pictures;

/// <summary>The sign of a bonus that some of a team's units have. It shows itself in a given place.</summary>
public interface IColliseumPassiveResource
{
    void ConnectToPortrait(IColliseumPassivePortrait portrait);
}

/// <summary>The place for a bonus's sign. It returns its image when asked for an <see cref="Image"/>.</summary>
public interface IColliseumPassivePortrait
{
    T? GetIconRenderingComponent<T>()
        where T : class;
}

/// <summary>What a battle shows of a bonus: the main sign says for whom, the small ones say what it brings.</summary>
public interface IPassiveBattleIconInfo
{
    string tooltip { get; }
    IColliseumPassiveResource mainIcon { get; }
    IColliseumPassiveResource? smallIcon1 { get; }
    IColliseumPassiveResource? smallIcon2 { get; }
}

public sealed class SpriteColliseumPassiveResource(Sprite? sprite) : ObjectUnderProfiler, IColliseumPassiveResource
{
    public void ConnectToPortrait(IColliseumPassivePortrait portrait)
    {
        if (portrait.GetIconRenderingComponent<Image>() is not { } image)
            return;
        image.sceneObject.active = true;
        image.sprite = sprite;
    }
}

/// <summary>Shows a bonus's sign with its own image.</summary>
public sealed class ColliseumPassivePortrait : Component, IColliseumPassivePortrait
{
    public T? GetIconRenderingComponent<T>()
        where T : class => Get<Image>() as T;

    /// <param name="resource">The bonus's sign. With null the place for it is hidden.</param>
    public void ShowWith(IColliseumPassiveResource? resource)
    {
        sceneObject.active = resource is not null;
        resource?.ConnectToPortrait(this);
    }
}
