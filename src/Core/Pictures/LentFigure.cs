using Viruzurive.Engine.Figures;

namespace Viruzurive.Core.Pictures;

/// <summary>
/// Brings a fighter to the <see cref="FigureImage"/> on its object, and releases it while the object is hidden. A fighter's pictures leave
/// the memory when no object shows it any more.
/// </summary>
public sealed class LentFigure : Component
{
    private const string Idle = "idle",
        Side = "_front";

    private string? name;
    private string path = "";
    private FigureCast? cast;
    private string? awaited;
    private bool isAlive;

    public FigureSize size { get; init; } = FigureSize.Usual;

    /// <summary>Whether he appears when he has been drawn. Otherwise the game stands still until then, and nobody sees his place empty.</summary>
    public bool comesLater { get; init; }

    private FigureImage Image => Get<FigureImage>();
    private bool isSeen => isAlive && !CanvasGroup.Hides(transform);

    /// <param name="name">The name of the fighter's recipe; none shows nobody.</param>
    public void Show(string? name)
    {
        if (this.name == name)
            return;
        (this.name, path) = (name, name is null ? "" : FigureShelf.PathOf(name, size));
        Take(isSeen && !comesLater);
    }

    /// <summary>Plays a movement, after which the fighter stands again.</summary>
    /// <param name="movement">Such as "win" or "fun".</param>
    public void Play(string movement)
    {
        if (cast is not null)
            Image.figure.SetAnimation(movement + Side).Complete += _ => Rest();
    }

    protected override void Enabled() => isAlive = true;

    // Closed windows are only hidden, and no event tells the objects on them. So this looks in every frame.
    protected override void LateFrame()
    {
        if (name is null || cast is null != isSeen)
            return;
        if (cast is null && comesLater)
            Await();
        else
            Take(cast is null);
    }

    protected override void Disabled()
    {
        isAlive = false;
        Take(false);
    }

    private void Await()
    {
        if (awaited == path)
            return;
        string wanted = awaited = path;
        world.resources.Prepare<FigureCast>(wanted, () =>
        {
            if (awaited == wanted)
                awaited = null;
            if (path == wanted && cast is null && isSeen)
                Take(true);
        });
    }

    private void Take(bool wanted)
    {
        FigureCast? before = cast;
        cast = wanted && name is not null ? world.resources.Load<FigureCast>(path) : null;
        if (cast is null)
            Image.Hide();
        else
        {
            Image.Show(cast, name!);
            Rest();
        }
        if (before is null)
            return;
        world.resources.Unload(before);
        if (cast is null)
            world.resources.UnloadUnused();
    }

    private void Rest()
    {
        if (cast is null)
            return;
        Image.figure.SetAnimation(Idle + Side, loop: true);
        Image.figure.UpdatePose(0);
    }
}
