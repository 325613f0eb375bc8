namespace Viruzurive.Core.Windows.Fitting;

/// <summary>Adapts something to the screen's size in inches and to its density.</summary>
public abstract class UiLayoutFitter : Component
{
    /// <summary>Gets the screen's width in pixels.</summary>
    protected float GetScreenWidth() => world.view.width;

    /// <summary>Chooses the first configuration that suits the screen: the screen is dense enough for it, and not too large.</summary>
    protected T? Choose<T>(T[] configs, Func<T, (float Dpi, float Diagonal)> limits)
        where T : class
    {
        float dpi = world.view.dpi,
            diagonal = new Vector2(GetScreenWidth(), world.view.height).Length() / dpi;
        foreach (T config in configs)
            if (limits(config) is var (least, most) && most >= diagonal && least <= dpi)
                return config;
        return null;
    }
}
