using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;

namespace Viruzurive.Core.Pictures;

/// <summary>
/// The game's pictures by their resource paths: the sheet's folder, a slash, the picture's name; the folder alone where it holds only one.
/// A sheet is drawn when something of it is first asked for, drawn anew when the screen has changed its size, and freed when its last user
/// has released it.
/// </summary>
public sealed class PictureShelf : ListeningObject, IResourceSource<Sprite>, IUnusedResources
{
    private readonly View view;
    private readonly Answers answers;
    private readonly Textures textures;
    private readonly PictureBaker baker;
    private readonly Dictionary<string, PictureSheet> sheets;
    private readonly Dictionary<Sprite, PictureSheet> homes = [];

    public PictureShelf(World world, Textures textures, PictureBaker baker)
        : this(world, textures, baker, PictureSheets.All) { }

    public PictureShelf(World world, Textures textures, PictureBaker baker, IEnumerable<PictureSheetSource> sources)
    {
        (view, answers, this.textures, this.baker) = (world.view, world.answers, textures, baker);
        sheets = sources.ToDictionary(source => source.Folder, source => new PictureSheet(source), StringComparer.Ordinal);
        Listen(() => view.OnSettled += Follow, () => view.OnSettled -= Follow);
        Listen(() => world.hooks.OnInput += CloseSheets, () => world.hooks.OnInput -= CloseSheets);
    }

    public Sprite? Load(string path) =>
        sheets.TryGetValue(path, out PictureSheet? whole) ? Hand(whole, Open(whole).all.First())
        : Find(path) is var (sheet, name) ? Hand(sheet, Open(sheet).Find(name))
        : null;

    public IReadOnlyList<Sprite> LoadAll(string folder) =>
        sheets.TryGetValue(folder, out PictureSheet? sheet) ? [.. Open(sheet).all.Select(sprite => Hand(sheet, sprite)!)] : [];

    /// <summary>Draws the folder's pictures for the cache while the game goes on, unless an earlier start has done so.</summary>
    public Task Prepare(string folder)
    {
        if (!sheets.TryGetValue(folder, out PictureSheet? sheet) || sheet.Atlas is not null)
            return Task.CompletedTask;
        float scale = sheet.Source.Scale(view.width, view.height);
        if (sheet.Preparing is { } begun && begun.Scale == scale)
            return begun.Drawing;
        Task drawing = PictureBaker.Queue(() => sheet.Source.Bake(baker, scale).Dispose());
        sheet.Preparing = (scale, drawing);
        return drawing;
    }

    public void Unload(Sprite resource)
    {
        if (homes.TryGetValue(resource, out PictureSheet? sheet))
            sheet.Users--;
    }

    public void UnloadUnused()
    {
        foreach (PictureSheet sheet in sheets.Values)
        {
            if (sheet.Atlas is null || sheet.Users > 0)
                continue;
            foreach (Sprite sprite in sheet.Atlas.all)
                homes.Remove(sprite);
            sheet.Atlas.Release();
            sheet.Atlas = null;
        }
    }

    /// <summary>Frees all sheets, whoever still uses them.</summary>
    protected override void Released()
    {
        foreach (PictureSheet sheet in sheets.Values)
            sheet.Users = 0;
        UnloadUnused();
    }

    private (PictureSheet Sheet, string Name)? Find(string path)
    {
        for (int slash = path.LastIndexOf('/'); slash > 0; slash = path.LastIndexOf('/', slash - 1))
            if (sheets.TryGetValue(path[..slash], out PictureSheet? sheet))
                return (sheet, path[(slash + 1)..]);
        return null;
    }

    private SpriteAtlas Open(PictureSheet sheet)
    {
        if (sheet.Atlas is not null)
            return sheet.Atlas;
        sheet.Scale = sheet.Source.Scale(view.width, view.height);
        return sheet.Atlas = new(textures, At(sheet.Scale, sheet.Source), sheet.Source.IsSmooth);
    }

    private Func<Atlas> At(float scale, PictureSheetSource source) => () => source.Bake(baker, scale);

    private void CloseSheets()
    {
        foreach (PictureSheet sheet in sheets.Values)
            sheet.Atlas?.Close();
    }

    private Sprite? Hand(PictureSheet sheet, Sprite? sprite)
    {
        if (sprite is null)
            return null;
        sheet.Users++;
        homes[sprite] = sheet;
        return sprite;
    }

    private void Follow()
    {
        foreach (PictureSheet sheet in sheets.Values)
        {
            float scale = sheet.Source.Scale(view.width, view.height);
            if (sheet.Atlas is null || scale == sheet.Scale)
                continue;
            sheet.Scale = scale;
            PictureBaker.Redraw(
                answers,
                () => sheet.Scale == scale && sheet.Atlas is not null,
                () => sheet.Source.Bake(baker, scale),
                _ =>
                {
                    // By now the screen's size may have changed again, or the sheet may no longer be used.
                    if (sheet.Scale == scale)
                        sheet.Atlas?.Replace(At(scale, sheet.Source));
                }
            );
        }
    }
}
