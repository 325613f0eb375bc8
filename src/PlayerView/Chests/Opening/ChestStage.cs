/*
 * Dresses one set of chest pieces as whichever chest a clip names, and throws the pictures that
 * fly out of it. Control comes from the clips: Created binds two names to the Animator on the same
 * object, and a clip's call then reaches PutOn or ThrowAll with a name as its argument. Sprites
 * for throwing are kept between throws and stay loaded until Clear. The turning of the rays runs
 * apart from this, frame by frame.
 */
using Viruzurive.Core.Effects;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>Shows the chest that the clip names, and throws the things that fly out of it.</summary>
public sealed class ChestStage : ComponentUnderProfiler
{
    /// <summary>
    /// Clips call the stage by these names, as ChestShows.Change does, so the names in the clips
    /// and in Created must stay the same.
    /// </summary>
    public const string Dress = nameof(Dress),
        Throw = nameof(Throw);

    public const string Folder = "Metagame/Sprites/UI/chest_pieces";
    private const float TurnsPerSecond = .035f;

    /// <summary>
    /// A null is kept as well, so a picture that gave no sprite isn't asked for again until Clear.
    /// </summary>
    private readonly Dictionary<string, Sprite?> thrown = new(StringComparer.Ordinal);

    public required LentPicture box { get; init; }
    public required LentPicture lid { get; init; }
    public required LentPicture open { get; init; }
    public required LentPicture latch { get; init; }
    public required RectTransform latchPlace { get; init; }
    public required Shower shower { get; init; }

    /// <summary>The lights that take the colour of the chest's own light.</summary>
    public required Image[] lights { get; init; }
    public required RectTransform[] turning { get; init; }

    /// <summary>Removes everything that still flies about, when the player has skipped to the end.</summary>
    public void Settle() => shower.Clear();

    /// <summary>Releases all pictures of the chest.</summary>
    public void Clear()
    {
        // The flying things go first, because they were given the sprites that are unloaded below.
        shower.Clear();
        foreach (LentPicture piece in (LentPicture[])[box, lid, open, latch])
            piece.Show(null);
        foreach (Sprite? sprite in thrown.Values)
            if (sprite is not null)
                world.resources.Unload(sprite);
        // Without this, the next throw would be handed a sprite that has already been unloaded.
        thrown.Clear();
    }

    protected override void Created()
    {
        Animator animator = Get<Animator>();
        animator.Bind(Dress, PutOn);
        animator.Bind(Throw, ThrowAll);
    }

    protected override void Frame()
    {
        // Scaled by the frame's time, so the speed doesn't depend on the frame rate: .035 × 360 is
        // 12.6 degrees a second, or a full turn in about 29 seconds.
        foreach (RectTransform light in turning)
            light.localRotation += world.time.delta * TurnsPerSecond * 360;
    }

    private void PutOn(string name)
    {
        ChestLook look = ChestLook.Of(name);
        box.Show($"{Folder}/{name}/box");
        lid.Show($"{Folder}/{name}/lid");
        open.Show($"{Folder}/{name}/open");
        latch.Show($"{Folder}/{name}/latch");
        latchPlace.anchoredPosition = look.Latch;
        Vector4 colour = Tint.Parse(look.Light).ToVector4();
        // Only the hue changes. W keeps its present value, because the clips fade these lights
        // themselves.
        foreach (Image light in lights)
            light.color = colour with { W = light.color.W };
    }

    private void ThrowAll(string name)
    {
        foreach (ChestThrow piece in ChestThrow.Of(name))
            shower.Throw(Picture(piece.Picture), piece.Thrown, piece.From);
    }

    private Sprite? Picture(string name)
    {
        if (!thrown.TryGetValue(name, out Sprite? sprite))
            thrown[name] = sprite = world.inlinePictures is null ? null : world.resources.LoadPicture($"{Folder}/{name}");
        return sprite;
    }
}
