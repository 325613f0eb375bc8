using Viruzurive.Art.Figures;
using Viruzurive.Art.Titles;
using Viruzurive.Art.Windows;
using Viruzurive.Common.Figures;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Resources;

namespace Viruzurive.Core.Pictures;

/// <summary>
/// Fighters for windows, by the names of their recipes. Each is drawn when he is first asked for, anew when the screen has changed its
/// size, and freed with his last user.
/// </summary>
public sealed class FigureShelf : IResourceSource<FigureCast>, IUnusedResources
{
    private const string Small = "small/",
        Large = "large/";

    private readonly View view;
    private readonly Answers answers;
    private readonly Textures textures;
    private readonly PictureBaker baker;
    private readonly FighterBook book;
    private readonly Dictionary<string, Lent> casts = new(StringComparer.Ordinal);

    public FigureShelf(World world, Textures textures, PictureBaker baker)
    {
        view = world.view;
        answers = world.answers;
        this.textures = textures;
        this.baker = baker;
        book = new(world.resources.content);
        view.OnSettled += Follow;
        world.hooks.OnInput += CloseSheets;
    }

    /// <summary>What to load for the fighter in this size.</summary>
    public static string PathOf(string name, FigureSize size) =>
        size switch
        {
            FigureSize.Small => Small + name,
            FigureSize.Large => Large + name,
            _ => name,
        };

    private float PixelsHigh => HeroStages.FigureHeight * WindowParts.ScaleFor(view.width, view.height);

    public FigureCast? Load(string path)
    {
        if (!casts.TryGetValue(path, out Lent? lent))
        {
            FighterDesign design = book.Read(NameIn(path));
            using FigureAtlas atlas = Bake(design, HeightFor(path));
            casts.Add(path, lent = new(new(textures, atlas), design) { drawnFor = HeightFor(path) });
        }
        lent.users++;
        return lent.cast;
    }

    public IReadOnlyList<FigureCast> LoadAll(string folder) => [];

    /// <summary>
    /// Draws the named fighters for the cache, one after another while the game goes on, unless an earlier start has done so.
    /// </summary>
    /// <param name="folder">The names of the fighters, with "," between them.</param>
    public Task Prepare(string folder)
    {
        (string Name, float High)[] wanted =
        [
            .. folder
                .Split(',', StringSplitOptions.RemoveEmptyEntries)
                .Where(path => !casts.ContainsKey(path))
                .Select(path => (NameIn(path), HeightFor(path))),
        ];
        if (wanted.Length == 0)
            return Task.CompletedTask;
        return PictureBaker.Queue(() =>
        {
            foreach ((string name, float high) in wanted)
                Bake(book.Read(name), high).Dispose();
        });
    }

    public void Unload(FigureCast resource)
    {
        foreach (Lent lent in casts.Values)
            if (lent.cast == resource)
                lent.users--;
    }

    public void UnloadUnused()
    {
        foreach ((string name, Lent lent) in casts.ToArray())
        {
            if (lent.users > 0)
                continue;
            casts.Remove(name);
            lent.cast.Release();
        }
    }

    private FigureAtlas Bake(FighterDesign design, float high) => FigureBaker.Bake([design], high, baker.cache, onlyFront: true);

    private void CloseSheets()
    {
        foreach (Lent lent in casts.Values)
            lent.cast.Close();
    }

    private void Follow()
    {
        foreach ((string name, Lent lent) in casts)
        {
            float wanted = HeightFor(name);
            if (lent.drawnFor == wanted)
                continue;
            lent.drawnFor = wanted;
            PictureBaker.Redraw(
                answers,
                () => lent.drawnFor == wanted,
                () => Bake(lent.design, wanted),
                atlas =>
                {
                    if (lent.drawnFor == wanted && casts.GetValueOrDefault(name) == lent)
                        lent.cast.Replace(atlas);
                }
            );
        }
    }

    private static string NameIn(string path) => path[(path.IndexOf('/') + 1)..];

    private float HeightFor(string path) =>
        path.StartsWith(Large, StringComparison.Ordinal) ? PixelsHigh * 2
        : path.StartsWith(Small, StringComparison.Ordinal) ? PixelsHigh * .4f
        : PixelsHigh;

    private sealed class Lent(FigureCast cast, FighterDesign design)
    {
        public readonly FigureCast cast = cast;
        public readonly FighterDesign design = design;
        public float drawnFor;
        public int users;
    }
}

/// <summary>For how large a place a fighter is drawn.</summary>
public enum FigureSize
{
    /// <summary>A place in a team.</summary>
    Small,

    /// <summary>A window of his own.</summary>
    Usual,

    /// <summary>The whole screen.</summary>
    Large,
}
