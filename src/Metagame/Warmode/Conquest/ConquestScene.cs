/*
 * Plays the short scene in which a won province changes hands. ConquestTemplate builds the objects
 * and holds the clip that moves them; ConquestScene starts the clip, keeps the scene over the
 * province on each frame and reacts to the two calls in it. Stand, at .85 seconds, runs Land,
 * which tells the caller and throws puffs and sparks; Finished, at 3.1 seconds, destroys the
 * scene. The clip addresses its parts by name, so the names in Build and in the clip must agree.
 */
using Viruzurive.Core.Effects;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.Warmode.Map.Provinces;
using Viruzurive.PlayerView.Chests.Opening;

namespace Viruzurive.Metagame.Warmode.Conquest;

/// <summary>
/// A province that was won becomes the player's: his banner falls from above and stands, light runs over the land, its border changes, and a
/// ribbon names it.
/// </summary>
public sealed class ConquestScene : ComponentUnderProfiler
{
    /// <summary>
    /// The names by which the template's clip and Play find each other: Scene is the clip, Stand
    /// and Finished are the calls within it.
    /// </summary>
    public const string Scene = nameof(Scene),
        Stand = nameof(Stand),
        Finished = nameof(Finished);

    private const float TurnsPerSecond = .03f;

    /// <summary>
    /// One entry for each successful load, released in Destroyed. The puff is loaded for both sides
    /// and so stands here twice, with one unload for each load.
    /// </summary>
    private readonly List<Sprite> thrown = [];
    private ProvinceViewBase? province;
    private Action? landed;

    public required Label title { get; init; }
    public required RectTransform rays { get; init; }
    public required Shower air { get; init; }
    public required Animator animator { get; init; }

    public void Play(ProvinceViewBase province, string name, Action landed)
    {
        (this.landed, title.text) = (landed, name);
        this.province = province;
        // The scene takes its place now, without waiting for the first frame. The province must
        // already be set, since Follow does nothing without it.
        Follow();
        // Both calls are bound before the clip starts, so that neither can come while nobody
        // listens.
        animator.Bind(Stand, Land);
        animator.Bind(Finished, () => sceneObject.Destroy());
        animator.Play(Scene);
    }

    protected override void Frame()
    {
        Follow();
        // Scaled by the time since the last frame, so the speed doesn't depend on the frame rate:
        // .03 turns are 10.8 degrees a second, or one turn in about 33 seconds.
        rays.localRotation += world.time.delta * TurnsPerSecond * 360;
    }

    protected override void Destroyed()
    {
        // The pictures are kept until the scene goes, because the shower may still be showing them
        // after Land has returned.
        thrown.ForEach(world.resources.Unload);
        base.Destroyed();
    }

    // The map is drawn anew for each size of the window.
    private void Follow()
    {
        // Turns the province's place on the map into a place on the screen. Before Play, or
        // without a main camera, the scene stays where it is.
        if (province is not null && Camera.Main(world) is { } camera)
            transform.position = new(camera.WorldToScreen(new(province.transform.position.X, province.transform.position.Y)), 0);
    }

    private void Land()
    {
        landed?.Invoke();
        // The two puffs mirror each other at the foot of the banner: side -1 gives 90 + 74 = 164
        // and starts at x = -66, side 1 gives 90 - 74 = 16 and starts at x = -46.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Throw(
                "puff",
                new(7, 260, 90 - side * 74, 36, -30, .6f)
                {
                    Drag = 4,
                    Width = 40,
                    Size = .8f,
                    Colour = new(1, .97f, .9f, .85f),
                },
                new(ConquestTemplate.BannerAt.X + side * 10, ConquestTemplate.BannerAt.Y)
            );
        Throw(
            "spark",
            new(16, 460, 90, 300, 240, 1.2f)
            {
                Drag = 1.6f,
                Width = 60,
                Height = 60,
                Size = .8f,
                Colour = new(1, .87f, .5f, 1),
                IsLight = true,
            },
            new(0, 30)
        );
    }

    private void Throw(string picture, ShowerThrow how, Vector2 from)
    {
        // A picture that can't be loaded costs only its own throw; the scene goes on and nothing
        // is noted for unloading.
        if (world.resources.LoadPicture($"{ChestStage.Folder}/{picture}") is not { } sprite)
            return;
        thrown.Add(sprite);
        air.Throw(sprite, how, from);
    }
}

internal sealed class ConquestTemplate : ViewTemplate<ConquestScene>
{
    public const string Path = "Metagame/UI/Conquest";

    /// <summary>Where the banner stands, from the middle of the province's landmark, and from how high it falls.</summary>
    public static readonly Vector2 BannerAt = new(-56, -8);
    /// <summary>
    /// Has the same x as BannerAt, so the banner falls straight down, by 338 from 330 to -8.
    /// </summary>
    private static readonly Vector2 high = new(-56, 330);

    /// <summary>
    /// The second in which the banner lands. Most keys of the clip are counted from it, but the
    /// name's exit at 2.9 and 3.05, the Finished call at 3.1 and the clip's length are fixed, so a
    /// later Hit leaves the name less time to be read and must keep Hit + .46 below 2.9.
    /// </summary>
    private const float Hit = .85f;
    private static readonly Vector2 middle = new(.5f),
        gone = Vector2.Zero,
        one = Vector2.One;
    private static readonly Vector4 amber = Tint.Parse("#FFD676").ToVector4();

    /// <summary>
    /// The banner waits above until .63, falls for .22 seconds, is squashed wide and flat at .91,
    /// springs back and has shrunk to its own size by 1.75. The glow is gone by 2.15 and the rays
    /// by 2.55, so only the banner and the name are left when the name shrinks away at 2.9.
    /// Finished must lie within the clip's 3.15 seconds, or the scene would never be destroyed.
    /// </summary>
    private static readonly ClipSet clips = new(
        new Clip(ConquestScene.Scene, 3.15f)
            .Move("Banner", (0, high), (Hit - .22f, high), (Hit, BannerAt))
            .Grow(
                "Banner",
                (0, new(1.9f, 2.6f)),
                (Hit, new(1.9f, 2.6f)),
                (Hit + .06f, new(2.9f, 1.5f)),
                (Hit + .16f, new(1.9f, 2.4f)),
                (Hit + .26f, new(2.1f)),
                (Hit + .7f, new(2.1f)),
                (Hit + .9f, one)
            )
            .Call(Hit, ConquestScene.Stand)
            .Grow("Glow", (0, gone), (Hit, gone), (Hit + .16f, one))
            .Fade("Glow", (0, 1), (Hit + .5f, 1), (Hit + 1.3f, 0))
            .Grow("Rays", (0, gone), (Hit, gone), (Hit + .2f, new(1.1f)), (Hit + .35f, one))
            .Fade("Rays", (0, 1), (Hit + .8f, 1), (Hit + 1.7f, 0))
            .Grow("Ring", (0, gone), (Hit, gone), (Hit + .5f, new(2.6f)))
            .Fade("Ring", (0, 1), (Hit, 1), (Hit + .5f, 0))
            .Grow("Name", (0, gone), (Hit + .2f, gone), (Hit + .36f, new(1.12f)), (Hit + .46f, one), (2.9f, one), (3.05f, gone))
            .Call(3.1f, ConquestScene.Finished)
    );

    public override string path => Path;

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("Conquest", parent, rectangle: true);
        top.rectangle.Pin(middle, Vector2.Zero, new(2));
        // The lights are added first, so that the banner and the ribbon, as later siblings, lie in
        // front of them.
        AddLight(top.transform, "Glow", "glow", 360, .3f);
        RectTransform rays = AddLight(top.transform, "Rays", "rays", 480, .3f);
        AddLight(top.transform, "Ring", "ring", 128, 1);
        RectTransform banner = top.transform.AddPlace("Banner").Pin(middle, high, new(30, 42));
        // With the pivot at its foot the banner is squashed against the ground rather than about
        // its middle, and BannerAt means the point where it touches down.
        banner.pivot = new(.5f, 0);
        banner.sceneObject.Add(new Image());
        banner.sceneObject.Add<LentPicture>().Show("Metagame/Warmode/Signs/banner/ours");
        Image ribbon = top.transform.AddPicture("window/ribbon/ours", 260, 46, "Name");
        ribbon.rectangle.Pin(middle, new(0, -74), new(260, 46));
        ribbon.rectangle.pivot = middle;
        // Lets the ribbon widen for a long name, while a short one keeps it at 260.
        ribbon.sceneObject.Add(
            new Row
            {
                margins = new(50, 12, 50, 4),
                alignment = middle,
                growsWide = true,
                leastSize = new(260, 0),
            }
        );
        Label title = ribbon.transform.AddText(TextStyles.OnWood with { Size = 24 }, align: middle);
        Shower air = top.transform.AddPlace("Air").Pin(middle, Vector2.Zero, new(2)).sceneObject.Add<Shower>();
        top.Add(
            new ConquestScene
            {
                title = title,
                rays = rays,
                air = air,
                animator = top.Add(new Animator { clips = clips }),
            }
        );
        return top;
    }

    private static RectTransform AddLight(Transform spot, string name, string picture, float size, float strength)
    {
        RectTransform place = spot.AddPlace(name).Pin(middle, new(0, 24), new(size));
        // The clip grows the lights and Frame turns the rays, both about the pivot, so it must be
        // the centre for them to stay in place.
        place.pivot = middle;
        place.sceneObject.Add(new Image { color = amber with { W = strength } });
        place.sceneObject.Add<LentPicture>().Show($"{ChestStage.Folder}/{picture}");
        return place;
    }
}
