using Viruzurive.Core.Device;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pictures;
using Viruzurive.Game.Platform.Online;

namespace Viruzurive.Game.Start;

/// <summary>
/// Shows who made the game and what it is called, while the rest of it gets ready. A tap or a key takes the player past the logos.
/// </summary>
public sealed class Splash : ComponentUnderProfiler
{
    private const float AdsPatienceSeconds = 10,
        FadeSeconds = .4f;
    private const int BelowWindows = -1;

    private Sprite? studioLogo;
    private SceneObject? town;
    private bool skipped;

    public event Action<bool>? OnCompleted;

    public required SpriteRenderer spriteRenderer { get; init; }
    public required Sprite? gameLogo { get; init; }
    public required IAdsNetwork ads { get; init; }
    public float logoDuration { get; init; } = 1;

    public IInterpreter? gameInterpreter { get; private set; }
    public IUrlOpener? urlOpener { get; private set; }

    public void Initialize(IInterpreter interpreter, IUrlOpener opener)
    {
        (gameInterpreter, urlOpener) = (interpreter, opener);
        StartRoutine(ShowLogos());
    }

    public void Skip() => skipped = true;

    /// <summary>
    /// Shows the town in the logo's place, for as long as the player is asked something: a window would cut the game's name in two.
    /// </summary>
    public void ShowTown()
    {
        if (town is not null)
            return;
        town = new("Town", transform, rectangle: true);
        town.Add(new CanvasRoot { order = BelowWindows });
        CanvasGroup group = town.Add(new CanvasGroup { alpha = 0 });
        town.transform.AddTown();
        world.tweens.To(() => group.alpha, value => group.alpha = value, 1, FadeSeconds).For(this);
    }

    protected override void Created() => studioLogo = spriteRenderer.sprite;

    // A key counts when it is let go, or the next window would hear the rest of it.
    protected override void Frame()
    {
        skipped |= world.input.pointers.WentDown(Pointer.Left);
        foreach (ref readonly InputRecord record in world.input.records)
            skipped |= record.Kind == InputKind.KeyUp;
    }

    protected override void Destroyed()
    {
        if (studioLogo is not null)
            world.resources.Unload(studioLogo);
        if (gameLogo is not null)
            world.resources.Unload(gameLogo);
    }

    private IEnumerator ShowLogos()
    {
        yield return WaitForLogo();
        ads.doNotSell = false;
        ads.muted = true;
        ads.Initialize();
        double end = world.time.realNow + AdsPatienceSeconds;
        while (!ads.isInitialized && world.time.realNow < end)
            yield return null;
        spriteRenderer.sprite = gameLogo;
        yield return WaitForLogo();
        OnCompleted?.Invoke(true);
    }

    private IEnumerator WaitForLogo()
    {
        double end = world.time.now + logoDuration;
        yield return Wait.Until(() => skipped || world.time.now >= end);
    }
}
