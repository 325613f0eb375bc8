/*
 * Introduces one hero in a dialog that runs on a single timed clip. Present fills in the hero and
 * starts the clip, and the clip calls back twice: first to halt the figure amid dust, then to let
 * him cheer among sparks. Once the clip has ended, the back key closes the dialog instead of
 * skipping ahead. Becoming inactive gives back the borrowed pictures and then hands control to the
 * caller's callback. The template builds the objects and the clip finds them by path, so object
 * names and clip paths must change together.
 */
using Viruzurive.Art.Figures.Motions;
using Viruzurive.Art.Titles;
using Viruzurive.Core.Effects;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;
using Viruzurive.Engine.Resources;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Chests.Opening;

namespace Viruzurive.Metagame.City.Screen;

/// <summary>
/// Presents a new hero. He walks out of his land and over the whole screen, stops in a cloud of dust, and the light finds him; then he says
/// his line, and leads to where he lives. A tap skips to there.
/// </summary>
public sealed class NewHeroView : Widget, IPointerClickHandler
{
    /// <summary>
    /// Entrance names the clip; the other two name the calls inside it, which Created binds to
    /// methods. Clip and view share these constants, so the two sides can't drift apart.
    /// </summary>
    public const string Entrance = nameof(Entrance),
        Arrive = nameof(Arrive),
        Shine = nameof(Shine);

    /// <summary>
    /// .02 turns are 7.2 degrees a second, so a full round takes 50 seconds.
    /// </summary>
    private const float TurnsPerSecond = .02f;

    /// <summary>
    /// Holds one entry for each picture that Throw has loaded, repeats included: the two puffs of
    /// dust make two entries, and each is unloaded once.
    /// </summary>
    private readonly List<Sprite> thrown = [];
    private Action? closed;
    /// <summary>
    /// False from Present until the clip ends; it decides whether the back key skips or closes.
    /// </summary>
    private bool hasArrived;

    public required LocalizedText heroName { get; init; }
    public required LocalizedText slogan { get; init; }
    public required LentPicture land { get; init; }
    public required LentFigure figure { get; init; }
    public required Shower air { get; init; }
    public required RectTransform rays { get; init; }
    public required Animator animator { get; init; }

    public void Present(IHero hero, Action closed)
    {
        (this.closed, hasArrived) = (closed, false);
        (heroName.key, slogan.key) = (hero.nameId, hero.sloganId);
        land.Show(LandOf(hero));
        figure.Show(hero.character);
        figure.Repeat(Movements.Move);
        Open();
        animator.Play(Entrance);
    }

    /// <summary>Draws a hero and his land while the game goes on, so that he needn't be waited for.</summary>
    public static void Prepare(ResourceLibrary resources, IHero hero)
    {
        string land = LandOf(hero);
        // Cuts off the last part of the path: "Metagame/Lands/x/scene" becomes "Metagame/Lands/x",
        // so the land's folder is prepared rather than the one picture.
        resources.Prepare<Sprite>(land[..land.LastIndexOf('/')]);
        // The size must match the one that the template gives to LentFigure, or the drawing
        // prepared here wouldn't be the one shown.
        resources.Prepare<FigureCast>(FigureShelf.PathOf(hero.character, FigureSize.Large));
    }

    public void PointerClicked(PointerEventData data)
    {
        // Only the primary pointer counts, and a tap here hurries the clip but doesn't close the
        // dialog.
        if (data.isPrimary)
            Hurry();
    }

    /// <summary>The back key, too, skips to where he says who he is: nobody is sent away unseen.</summary>
    public override void GoBack()
    {
        if (hasArrived)
            Close();
        else
            Hurry();
    }

    protected override void Created()
    {
        base.Created();
        animator.Bind(Arrive, Stop);
        animator.Bind(Shine, Greet);
        animator.OnStateEnded += _ => hasArrived = true;
    }

    protected override void Frame() => rays.localRotation += world.time.delta * TurnsPerSecond * 360;

    protected override void OnBecameInactive()
    {
        land.Show(null);
        figure.Show(null);
        // The shower is emptied before its pictures are unloaded, so that nothing still in the air
        // refers to them.
        air.Clear();
        thrown.ForEach(world.resources.Unload);
        thrown.Clear();
        // The callback leaves the field before it runs. So it is called once at most, and it may
        // call Present for another hero without the new callback being wiped out.
        Action? told = closed;
        closed = null;
        WhenFree(() => told?.Invoke());
    }

    private static string LandOf(IHero hero) => $"Metagame/Lands/{HeroStages.LandOf(hero.heroKindred?.id)}/scene";

    /// <summary>
    /// Moves the clip on by its whole length, which is enough to reach the end from any point.
    /// </summary>
    private void Hurry() => animator.Advance(animator.stateLength);

    private void Stop()
    {
        figure.Repeat(Movements.Idle);
        // The two sides mirror each other: for 1 the third value is 90 - 76 = 14 and the dust
        // starts at 60; for -1 it is 166 and the dust starts at -60.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Throw(
                "puff",
                new(9, 460, 90 - side * 76, 34, -50, .7f)
                {
                    Drag = 4,
                    Width = 90,
                    Size = 1.5f,
                    Colour = new(1, .97f, .9f, .8f),
                },
                new(side * 60, 8)
            );
    }

    private void Greet()
    {
        figure.Play(Movements.Win);
        audioPlayer?.PlaySound("level_up_accept");
        Throw(
            "spark",
            new(34, 720, 90, 250, 260, 1.7f)
            {
                Drag = 1.4f,
                Width = 150,
                Height = 300,
                Colour = new(1, .87f, .5f, 1),
                IsLight = true,
            },
            new(0, 260)
        );
    }

    private void Throw(string picture, ShowerThrow how, Vector2 from)
    {
        // Without a picture nothing is thrown and nothing is noted for unloading; the presentation
        // goes on without this effect.
        if (world.resources.LoadPicture($"{ChestStage.Folder}/{picture}") is not { } sprite)
            return;
        thrown.Add(sprite);
        air.Throw(sprite, how, from);
    }
}

internal sealed class NewHeroTemplate : ViewTemplate<NewHeroView>
{
    public const string Path = "Metagame/UI/Dialogs/NewHeroDialog";

    private const float HeroHeight = HeroScene.HeroHeight * 720,
        WordsWidth = 390,
        NameWidth = 450,
        LineHeight = 92,
        Margin = 60;

    private const string Spot = "Scene/Spot",
        Dusk = "Scene/Dusk",
        Hero = Spot + "/Hero",
        Rays = Spot + "/Rays",
        Glow = Spot + "/Glow",
        Ring = Spot + "/Ring";

    private static readonly Vector2 middle = new(.5f),
        gone = Vector2.Zero,
        one = Vector2.One;
    private static readonly Vector4 amber = Tint.Parse("#FFD676").ToVector4();

    /// <summary>
    /// The animation of a new hero: he walks in, stops, the land grows dim and the light finds him; then come his name, his line, and the
    /// buttons.
    /// </summary>
    private static readonly ClipSet clips = new(
        new Clip(NewHeroView.Entrance, 3.3f)
            .Move(Hero, (0, new(640, 0)), (1.35f, Vector2.Zero))
            .Call(1.35f, NewHeroView.Arrive)
            .Fade(Dusk, (0, 0), (1.5f, 0), (1.85f, 1))
            .Grow(Rays, (0, gone), (1.7f, gone), (2.05f, new(1.12f)), (2.25f, one))
            .Grow(Glow, (0, gone), (1.65f, gone), (1.95f, one))
            .Grow(Ring, (0, gone), (1.7f, gone), (2.2f, new(4)))
            .Fade(Ring, (0, .9f), (1.7f, .9f), (2.2f, 0))
            .Call(1.7f, NewHeroView.Shine)
            .Fade("Words/News", (0, 0), (1.9f, 0), (2.1f, 1))
            .Grow("Words/Name", (0, gone), (2, gone), (2.18f, new(1.14f)), (2.3f, one))
            .Grow("Words/Line", (0, gone), (2.5f, gone), (2.68f, new(1.06f)), (2.78f, one))
            .Grow("Words/Visit", (0, gone), (3, gone), (3.18f, new(1.08f)), (3.3f, one))
    );

    public override string path => Path;

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("NewHeroDialog", parent, rectangle: true);
        top.rectangle.Stretch();
        CanvasGroup group = top.Add<CanvasGroup>();
        top.Add<TouchArea>();
        SceneObject scene = top
            .transform.AddPlace("Scene")
            .Pin(HeroScene.Hold, Vector2.Zero, new(HeroScene.Width, HeroScene.Height))
            .sceneObject;
        Image land = scene.Add<Image>();
        scene.Add(new KeepAspect { ratio = HeroScene.Width / (float)HeroScene.Height, fit = AspectFit.Around });
        SceneObject dusk = scene.transform.AddPlace("Dusk").Stretch().sceneObject;
        dusk.Add<CanvasGroup>();
        dusk.Add(new ColorFill { color = Tint.Parse("#22155A").ToVector4() with { W = .36f } });
        // The spot is the point where the hero comes to stand. Figure, lights and shower are
        // placed relative to it, and the clip brings the hero in from 640 to its side.
        RectTransform spot = scene.transform.AddPlace("Spot").Pin(HeroScene.Spot, Vector2.Zero, new(2));
        spot.pivot = middle;
        AddLight(spot, "Glow", "glow", 900, .8f);
        RectTransform rays = AddLight(spot, "Rays", "rays", 980, .8f);
        // The clip grows this ring fourfold, from 256 to 1024, while it fades from .9 to nothing.
        AddLight(spot, "Ring", "ring", 256, 1);
        FigureImage figure = spot.AddPlace("Hero").sceneObject.Add(new FigureImage { height = HeroHeight });
        figure.rectangle.Pin(middle, Vector2.Zero, new(HeroHeight));
        // With the pivot at the bottom edge the figure stands on the spot, while AddLight puts the
        // lights half a hero's height above it, at his middle.
        figure.rectangle.pivot = new(.5f, 0);
        Shower air = spot.AddPlace("Air").Pin(middle, Vector2.Zero, new(2)).sceneObject.Add<Shower>();

        Column words = top.transform.AddColumn(14, "Words");
        words.rectangle.Pin(new(0, .5f), new(Margin, 20), new(NameWidth, 420));
        (words.alignment, words.fillsAcross) = (new(0, .5f), false);
        words.transform.AddText(TextStyles.SceneText, "default/ID_NEW_HERO_UNLOCKED", name: "News").Taking(width: WordsWidth);
        Label name = words.transform.AddText(TextStyles.SceneTitle with { Size = 50 }, align: new(0, .5f), wraps: true, name: "Name");
        name.Taking(width: NameWidth);
        Image line = words.transform.AddPicture("window/speech", WordsWidth, LineHeight, "Line");
        line.Taking(WordsWidth, LineHeight);
        Label slogan = line.transform.AddText(TextStyles.Heading with { Size = 25 }, align: middle, wraps: true, name: "Says");
        slogan.rectangle.Stretch(20, 10, 20, 10);
        Button visit = words.transform.AddButton(ButtonKind.Main, "default/ID_SAY_HELLO", name: "Visit");
        NewHeroView view = top.Add(
            new NewHeroView
            {
                bornVisible = false,
                animatedPart = group,
                heroName = name.Get<LocalizedText>(),
                slogan = slogan.Get<LocalizedText>(),
                land = land.sceneObject.Add<LentPicture>(),
                figure = figure.sceneObject.Add(new LentFigure { size = FigureSize.Large }),
                air = air,
                rays = rays,
                animator = top.Add(new Animator { clips = clips }),
            }
        );
        // The button only closes the dialog; what follows is up to the callback given to Present.
        visit.clicked = view.Close;
        return top;
    }

    /// <summary>
    /// Places a square amber light whose strength becomes the alpha of its colour. Its picture is
    /// shown once, here, and isn't among those given back on closing, so it serves the next hero
    /// too.
    /// </summary>
    private static RectTransform AddLight(Transform spot, string name, string picture, float size, float strength)
    {
        RectTransform place = spot.AddPlace(name).Pin(middle, new(0, HeroHeight * .5f), new(size));
        place.sceneObject.Add(new Image { color = amber with { W = strength } });
        place.sceneObject.Add<LentPicture>().Show($"{ChestStage.Folder}/{picture}");
        return place;
    }
}
