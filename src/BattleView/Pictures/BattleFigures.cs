using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;
using Viruzurive.Common.Pictures;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;

namespace Viruzurive.BattleView.Pictures;

/// <summary>
/// The pictures of one battle's fighters, drawn for the size at which they are seen. Fighters who join later get a sheet of their own.
/// </summary>
public sealed class BattleFigures : ListeningObject
{
    /// <summary>How high a fighter of usual size stands in the world: any lower, he would be lost on his cell.</summary>
    public const float WorldHeight = 244;

    private readonly Machine machine;
    private readonly PictureBaker baker;
    private readonly FighterBook book;
    private readonly Dictionary<string, FigureCast> casts = new(StringComparer.Ordinal);
    private readonly Dictionary<FigureCast, FighterDesign[]> drawings = [];
    private readonly Dictionary<string, string> standIns = new(StringComparer.Ordinal);
    private readonly Dictionary<string, SpriteAtlas?> keepsakes = new(StringComparer.Ordinal);
    private float drawnFor;

    public BattleFigures(Machine machine, PictureBaker baker)
    {
        (this.machine, this.baker, book) = (machine, baker, new(machine.world.resources.content));
        Listen(() => machine.world.view.OnSettled += Follow, () => machine.world.view.OnSettled -= Follow);
        Listen(() => machine.world.hooks.OnInput += CloseSheets, () => machine.world.hooks.OnInput -= CloseSheets);
    }

    private float PixelsHigh => WorldHeight * BattleSheets.ClosestScale(machine.world.view.width, machine.world.view.height);

    /// <summary>
    /// Draws the characters on one shared sheet. Load all fighters together where possible: a battle with a single texture is drawn
    /// fastest.
    /// </summary>
    public void Load(IEnumerable<string> characters)
    {
        string[] missing = [.. characters.Where(character => !casts.ContainsKey(character)).Distinct()];
        if (missing.Length == 0)
            return;
        (string Character, FighterDesign Design)[] designs = [.. missing.Select(character => (character, Read(character)))];
        FighterDesign[] drawn = [.. designs.Select(pair => pair.Design).DistinctBy(design => design.Name)];
        drawnFor = PixelsHigh;
        using FigureAtlas atlas = FigureBaker.Bake(drawn, drawnFor, baker.cache);
        FigureCast cast = new(machine.batch.textures, atlas);
        drawings.Add(cast, drawn);
        foreach ((string character, FighterDesign design) in designs)
        {
            casts.Add(character, cast);
            if (character != design.Name)
                standIns.Add(character, design.Name);
        }
    }

    public void Show(JointedFigure figure, string character, FigureSide side)
    {
        Load([character]);
        figure.Show(casts[character], standIns.GetValueOrDefault(character, character), side);
    }

    /// <summary>Draws what a fighter leaves behind while he still falls, so that nothing waits for it.</summary>
    public void PrepareKeepsake(string character) => PictureBaker.Queue(() => BakeKeepsake(character)?.Dispose());

    /// <summary>Gets the picture of what a fighter leaves at its grave; null for fighters who held nothing.</summary>
    public Sprite? GetKeepsake(string character)
    {
        if (!keepsakes.TryGetValue(character, out SpriteAtlas? kept))
        {
            using Atlas? drawn = BakeKeepsake(character);
            keepsakes.Add(character, kept = drawn is null ? null : new(machine.batch.textures, () => BakeKeepsake(character)!));
        }
        return kept?.all.First();
    }

    protected override void Released()
    {
        foreach (SpriteAtlas? kept in keepsakes.Values)
            kept?.Release();
        keepsakes.Clear();
        foreach (FigureCast cast in drawings.Keys)
            cast.Release();
        casts.Clear();
        drawings.Clear();
    }

    private Atlas? BakeKeepsake(string character)
    {
        if (Keepsake.Of(Read(character), WorldHeight / BattleSheets.UnitsOfObject) is not { } left)
            return null;
        float scale = BattleSheets.ClosestScale(machine.world.view.width, machine.world.view.height) * BattleSheets.UnitsOfObject;
        return baker.cache.Get($"keepsake-{character}", [left], scale);
    }

    private void CloseSheets()
    {
        foreach (SpriteAtlas? kept in keepsakes.Values)
            kept?.Close();
        foreach (FigureCast cast in drawings.Keys)
            cast.Close();
    }

    private void Follow()
    {
        float wanted = PixelsHigh;
        if (wanted == drawnFor)
            return;
        drawnFor = wanted;
        foreach ((FigureCast cast, FighterDesign[] fighters) in drawings)
            PictureBaker.Redraw(
                machine.world.answers,
                () => wanted == drawnFor,
                () => FigureBaker.Bake(fighters, wanted, baker.cache),
                atlas =>
                {
                    if (wanted == drawnFor && drawings.ContainsKey(cast))
                        cast.Replace(atlas);
                }
            );
    }

    private FighterDesign Read(string character)
    {
        try
        {
            return book.Read(character);
        }
        catch (Exception missing) when (missing is IOException or ContentException)
        {
            Log.Error($"BattleFigures.Load ~ this fighter can't be drawn, somebody else stands in [{character}]", missing);
            return book.Read(book.Names.First());
        }
    }
}
