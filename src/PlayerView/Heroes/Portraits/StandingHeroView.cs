using Viruzurive.Art.Titles;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Figures;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Heroes.Portraits;

/// <summary>Shows a hero's whole figure, not only the face.</summary>
public sealed class StandingHeroView : ComponentUnderProfiler, IHeroPortrait
{
    public required FigureImage figure { get; init; }

    public T? GetRenderingComponent<T>()
        where T : class
    {
        if (typeof(T) == typeof(LentFigure))
            figure.color = Vector4.One;
        return typeof(T) == typeof(Image) ? null : figure.Find<T>();
    }

    public T? GetBackRenderingComponent<T>()
        where T : class => null;
}

/// <summary>Puts heroes on a stage of the size that <see cref="HeroStages"/> has.</summary>
public static class StageExtensions
{
    private const float Frame = 8;

    public static FigureImage AddFigure(this Transform stage, float footAbove = HeroStages.FootAbove)
    {
        FigureImage figure = stage.AddPlace("Figure").sceneObject.Add(new FigureImage { height = HeroStages.FigureHeight });
        figure.rectangle.Pin(new(.5f, 0), new(0, footAbove), new(HeroStages.Width, HeroStages.FigureHeight));
        return figure;
    }

    /// <summary>Adds a figure to the stage. Whatever is too large is cut off at the frame.</summary>
    public static StandingHeroView AddStandingHero(this Transform stage)
    {
        RectTransform inside = stage.AddPlace("Inside").Stretch(Frame, Frame, Frame, Frame);
        inside.sceneObject.Add<Viewport>();
        FigureImage figure = inside.AddFigure(HeroStages.FootAbove - Frame);
        figure.sceneObject.Add<LentFigure>();
        return figure.sceneObject.Add(new StandingHeroView { figure = figure });
    }
}
