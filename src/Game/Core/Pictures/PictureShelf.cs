/*
 * Serves sprites by path from sheets that are baked on demand. Load and LoadAll find the sheet,
 * open its atlas and count a user for each sprite handed out; Unload counts down, and UnloadUnused
 * frees the sheets without users. A sheet's Chosen set narrows it to the names asked for, while
 * null stands for the whole sheet. Only Expect begins such a set, so it has to come before the
 * sheet is opened. When the view settles at a new size, Follow redraws the open sheets.
 */
using Viruzurive.Art.Baking;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Resources;

namespace Viruzurive.Game.Core.Pictures;

/// <summary>
/// The game's pictures by their resource paths: the sheet's folder, a slash, the picture's name. A sheet is drawn when something of it is first asked for,
/// drawn anew when the screen has changed its size, and freed when its last user has released it.
/// </summary>
public sealed class PictureShelf : IResourceSource<Sprite>, IUnusedResources, IReleasable
{
    private readonly View view;
    private readonly Answers answers;
    private readonly Textures textures;
    private readonly PictureBaker baker;
    private readonly Dictionary<string, PictureSheet> sheets;
    /// <summary>
    /// Leads from a sprite back to its sheet, as Unload gets nothing but the sprite.
    /// </summary>
    private readonly Dictionary<Sprite, PictureSheet> homes = [];

    public PictureShelf(World world, Textures textures, PictureBaker baker) : this(world, textures, baker, PictureSheets.All)
    {
    }

    internal PictureShelf(World world, Textures textures, PictureBaker baker, IEnumerable<PictureSheetSource> sources)
    {
        (view, answers, this.textures, this.baker) = (world.view, world.answers, textures, baker);
        sheets = sources.ToDictionary(source => source.Folder, source => new PictureSheet(source), StringComparer.Ordinal);
        view.OnSettled += Follow;
    }

    public Sprite? Load(string path)
    {
        if (Find(path) is not var (sheet, name)) return null;
        // A new name must be in the atlas before Find looks for it. If the sheet isn't open yet,
        // Renew does nothing and Open bakes with the name included.
        if (sheet.Chosen?.Add(name) == true) Renew(sheet);
        return Hand(sheet, Open(sheet).Find(name));
    }

    public IReadOnlyList<Sprite> LoadAll(string folder)
    {
        if (!sheets.TryGetValue(folder, out PictureSheet? sheet)) return [];
        if (sheet.Chosen is not null)
        {
            // Null drops the choice, so that Renew and Open take the whole sheet.
            sheet.Chosen = null;
            Renew(sheet);
        }
        return [.. Open(sheet).all.Select(sprite => Hand(sheet, sprite)!)];
    }

    public void Expect(IReadOnlyCollection<string> paths)
    {
        // Paths that belong to no sheet drop out here, since OfType skips the nulls that Find
        // returns.
        foreach (IGrouping<PictureSheet, string> group in paths.Select(Find).OfType<(PictureSheet Sheet, string Name)>().GroupBy(found => found.Sheet, found => found.Name))
        {
            PictureSheet sheet = group.Key;
            // Only a closed sheet can be narrowed.
            if (sheet.Atlas is null) sheet.Chosen ??= new(StringComparer.Ordinal);
            if (sheet.Chosen is not { } chosen) continue;   // all are there already
            int before = chosen.Count;
            chosen.UnionWith(group);
            // One redraw serves all new names of a sheet: with a chosen and a, b and c expected,
            // the count goes from 1 to 3 and the atlas is renewed once.
            if (chosen.Count > before) Renew(sheet);
        }
    }

    /// <summary>Draws its pictures for the cache, unless an earlier start has.</summary>
    public void Prepare(string folder)
    {
        // Disposed at once, as only the cache entry is wanted.
        if (sheets.TryGetValue(folder, out PictureSheet? sheet) && sheet.Atlas is null) sheet.Source.Bake(baker, sheet.Source.Scale(view.width, view.height)).Dispose();
    }

    public void Unload(Sprite resource)
    {
        // Each sprite handed out needs an Unload of its own: five from LoadAll keep the sheet
        // until five have come back. Sprites from elsewhere are ignored.
        if (homes.TryGetValue(resource, out PictureSheet? sheet)) sheet.Users--;
    }

    public void UnloadUnused()
    {
        foreach (PictureSheet sheet in sheets.Values)
        {
            if (sheet.Atlas is null || sheet.Users > 0) continue;
            // The sprites leave the map while the atlas can still list them.
            foreach (Sprite sprite in sheet.Atlas.all) homes.Remove(sprite);
            sheet.Atlas.Release();
            (sheet.Atlas, sheet.Chosen) = (null, null);
        }
    }

    /// <summary>Frees all sheets, whoever still uses them.</summary>
    public void Release()
    {
        view.OnSettled -= Follow;
        // With the counts at zero, UnloadUnused passes over no open sheet.
        foreach (PictureSheet sheet in sheets.Values) sheet.Users = 0;
        UnloadUnused();
    }

    private (PictureSheet Sheet, string Name)? Find(string path)
    {
        // Tries the longest folder first and then moves left, so a name may contain slashes
        // itself. UI/SpellBig/fire/icon is tried as UI/SpellBig/fire, then as UI/SpellBig, which
        // is a sheet, and the name is fire/icon. A path without a slash, or with only a leading
        // one, finds nothing.
        for (int slash = path.LastIndexOf('/'); slash > 0; slash = path.LastIndexOf('/', slash - 1))
            if (sheets.TryGetValue(path[..slash], out PictureSheet? sheet)) return (sheet, path[(slash + 1)..]);
        return null;
    }

    private SpriteAtlas Open(PictureSheet sheet)
    {
        if (sheet.Atlas is not null) return sheet.Atlas;
        // Remembered so that Renew bakes at the same scale and Follow can tell when the view calls
        // for another.
        sheet.Scale = sheet.Source.Scale(view.width, view.height);
        using Atlas drawn = Bake(sheet);
        return sheet.Atlas = new(textures, drawn, sheet.Source.IsSmooth);
    }

    /// <summary>
    /// Keeps the SpriteAtlas object and replaces what it holds, so the count of users goes on.
    /// </summary>
    private void Renew(PictureSheet sheet)
    {
        if (sheet.Atlas is null) return;
        using Atlas drawn = Bake(sheet);
        sheet.Atlas.Replace(textures, drawn, sheet.Source.IsSmooth);
    }

    /// <summary>
    /// The caller disposes the result. For a narrowed sheet the whole is disposed here, once the
    /// chosen part has been picked.
    /// </summary>
    private Atlas Bake(PictureSheet sheet)
    {
        Atlas whole = sheet.Source.Bake(baker, sheet.Scale);
        if (sheet.Chosen is null) return whole;
        using (whole) return whole.Pick(sheet.Chosen);
    }

    private Sprite? Hand(PictureSheet sheet, Sprite? sprite)
    {
        if (sprite is null) return null;
        sheet.Users++;
        homes[sprite] = sheet;
        return sprite;
    }

    private void Follow()
    {
        foreach (PictureSheet sheet in sheets.Values)
        {
            float scale = sheet.Source.Scale(view.width, view.height);
            if (sheet.Atlas is null || scale == sheet.Scale) continue;
            // Set before the redraw, so that its callback can drop an outdated drawing: if the
            // scale goes from 1 to 2 and on to 3, the drawing for 2 finds 3 here and returns.
            sheet.Scale = scale;
            // The whole sheet is baked and narrowed only in the callback, because the choice may
            // have grown by then.
            PictureBaker.Redraw(answers, () => sheet.Source.Bake(baker, scale), drawn =>
            {
                // Meanwhile the size may have changed again, or nobody needs it any more.
                if (sheet.Scale != scale || sheet.Atlas is not { } atlas) return;
                using Atlas? part = sheet.Chosen is { } chosen ? drawn.Pick(chosen) : null;
                atlas.Replace(textures, part ?? drawn, sheet.Source.IsSmooth);
            });
        }
    }
}
