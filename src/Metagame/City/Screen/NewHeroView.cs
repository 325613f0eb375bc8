using Viruzurive.Art.Titles;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Figures;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.City.Screen;

/// <summary>Somebody new stands in the light, says his line, and may be visited.</summary>
public sealed class NewHeroView : Widget
{
    public const string Entrance = "Entrance";

    private Action<bool>? closed;
    private bool visits;

    public required LocalizedText heroName { get; init; }
    public required LocalizedText slogan { get; init; }
    public required LentPicture stage { get; init; }
    public required LentFigure figure { get; init; }
    public required Animator animator { get; init; }

    /// <param name="closed">Gets whether the player wants to see where he lives.</param>
    public void Present(IHero hero, Action<bool> closed)
    {
        (this.closed, visits) = (closed, false);
        (heroName.key, slogan.key) = (hero.nameId, hero.sloganId);
        stage.Show($"UI/HeroStages/{hero.heroKindred?.id}");
        figure.Show(hero.character);
        Open();
        animator.Play(Entrance);
        StartRoutine(Greet());
        audioPlayer?.PlaySound("level_up_accept");
    }

    public void Visit()
    {
        visits = true;
        Close();
    }

    protected override void OnBecameInactive()
    {
        Action<bool>? told = closed;
        closed = null;
        WhenFree(() => told?.Invoke(visits));
    }

    private IEnumerator Greet()
    {
        yield return Wait.Seconds(.9f);
        figure.Play("win");
    }
}

internal sealed class NewHeroTemplate : ViewTemplate<NewHeroView>
{
    public const string Path = "Metagame/UI/Dialogs/NewHeroDialog";

    private const string Light = "Window/Place/Light",
        Stage = "Window/Place/Stage",
        Words = "Window/Words";

    /// <summary>First the light, then he steps into it, then he speaks.</summary>
    private static readonly ClipSet clips = new(
        new Clip(NewHeroView.Entrance, 1.2f)
            .Grow(Light, (0, Vector2.Zero), (.3f, Vector2.Zero), (.7f, new(1.15f)), (.9f, Vector2.One))
            .Grow(Stage, (0, Vector2.Zero), (.25f, Vector2.Zero), (.5f, new(1.1f)), (.65f, Vector2.One))
            .Grow(Words, (0, Vector2.Zero), (.75f, Vector2.Zero), (.95f, new(1.08f)), (1.05f, Vector2.One))
    );

    public override string path => Path;

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("NewHeroDialog", parent, 520);
        window.top.Get<CanvasGroup>().fadesAsOne = true;
        Label name = window.AddTitle();
        window.content.AddText(TextStyles.Label, "default/ID_NEW_HERO_UNLOCKED", new(.5f));
        RectTransform place = window.content.AddPlace("Place", HeroStages.Width, HeroStages.Height);
        place.sceneObject.Add(new LayoutItem { width = HeroStages.Width, height = HeroStages.Height });
        Image light = place.AddPicture("portrait/rays", 460, 460, "Light");
        light.rectangle.Pin(new(.5f), Vector2.Zero, new(460));
        Image stage = place.AddPlace("Stage", HeroStages.Width, HeroStages.Height).sceneObject.Add<Image>();
        stage.rectangle.Pin(new(.5f), Vector2.Zero, new(HeroStages.Width, HeroStages.Height));
        FigureImage figure = stage.transform.AddPlace("Figure").sceneObject.Add(new FigureImage { height = HeroStages.FigureHeight });
        figure.rectangle.Pin(new(.5f, 0), new(0, HeroStages.FootAbove), new(HeroStages.Width, HeroStages.FigureHeight));
        Label slogan = window.content.AddText(TextStyles.Heading, align: new(.5f), wraps: true, name: "Words");
        Button visit = window.AddButtons().transform.AddButton(ButtonKind.Main, "default/ID_SAY_HELLO");
        NewHeroView view = window.top.Add(
            new NewHeroView
            {
                bornVisible = false,
                fadeBackground = true,
                animatedPart = window.animatedPart,
                heroName = name.Get<LocalizedText>(),
                slogan = slogan.Get<LocalizedText>(),
                stage = stage.sceneObject.Add<LentPicture>(),
                figure = figure.sceneObject.Add<LentFigure>(),
                animator = window.top.Add(new Animator { clips = clips }),
            }
        );
        window.AddClose(view.Close);
        visit.clicked = view.Visit;
        return window.top;
    }
}
