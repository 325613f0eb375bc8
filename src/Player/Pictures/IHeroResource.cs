using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Canvas;

namespace Viruzurive.Player.Pictures;

/// <summary>A hero's picture, which puts itself where it is wanted.</summary>
public interface IHeroResource
{
    void ConnectToPortrait(IHeroPortrait portrait);

    /// <summary>The path of the picture, for callers that load it themselves while it is shown. None when there is no hero.</summary>
    string? picturePath { get; }
    Vector4 GetHeroBackColor();
}

/// <summary>A place for a hero's picture. It gives its images to whoever asks for an <see cref="Image"/>.</summary>
public interface IHeroPortrait
{
    T? GetRenderingComponent<T>()
        where T : class;

    /// <summary>Shows him from head to foot, where the portrait has room for it.</summary>
    void ShowFigure(string? character) => GetRenderingComponent<LentFigure>()?.Show(character);

    /// <returns>The component that shows the colour behind the portrait; none for a portrait without a background.</returns>
    T? GetBackRenderingComponent<T>()
        where T : class;
}

/// <summary>A picture that is in memory only while somebody sees it.</summary>
/// <param name="path">The picture's path; none for an empty place.</param>
/// <param name="character">His whole figure, for places that show him standing.</param>
public sealed class SpriteHeroResource(string? path, Vector4 backColor, string? character = null) : ObjectUnderProfiler, IHeroResource
{
    public void ConnectToPortrait(IHeroPortrait portrait)
    {
        if (portrait.GetRenderingComponent<Image>() is { } image)
        {
            image.Lend(path);
            image.color = Vector4.One;
        }
        portrait.ShowFigure(character);
        if (portrait.GetBackRenderingComponent<Image>() is { } back)
            back.color = backColor;
    }

    public string? picturePath => path;

    public Vector4 GetHeroBackColor() => backColor;
}
