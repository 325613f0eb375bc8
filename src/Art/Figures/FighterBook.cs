/*
 * Builds a FighterDesign from a fighter's JSON recipe. Read splits the name into person and rank,
 * loads the person's file, lets the caller and then the rank change the recipe, checks the sizes,
 * and looks up each part by name in FigureParts. Dye turns the colour texts into tones. Wrong
 * sizes, part names and colours end in a ContentException that names the file, so a caller such as
 * FightersCheck can report one and go on with the next fighter.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Content;
using Viruzurive.Common.Figures;
using Viruzurive.Common.Json;

namespace Viruzurive.Art.Figures;

/// <summary>
/// Reads the recipes of fighters. The message about a wrong name says in which file it stands, and which names there are.
/// </summary>
public sealed class FighterBook(ContentFolder content)
{
    private const string Folder = "figures",
        Ending = ".json";

    /// <summary>
    /// Ordinal order doesn't depend on the machine's culture. These are the names of files, so
    /// ranks don't appear among them.
    /// </summary>
    public IEnumerable<string> Names =>
        Directory
            .EnumerateFiles(content.PathOf(Folder), "*" + Ending)
            .Select(file => Path.GetFileNameWithoutExtension(file)!)
            .Order(StringComparer.Ordinal);

    public static string FileOf(string name) => $"{Folder}/{name}{Ending}";

    public FighterDesign Read(string name) => Read(name, static recipe => recipe);

    /// <param name="dress">
    /// Changes the fighter's recipe, for a figure that looks like him but wears another coat or has empty hands.
    /// </param>
    public FighterDesign Read(string name, Func<FigureRecipe, FigureRecipe> dress)
    {
        (string person, int rank) = Seasoned.Read(name);
        // Ranks of one person share a file, which is why file comes from person, while the design
        // keeps the full name it was asked for.
        string file = FileOf(person);
        // The caller's change comes before the rank's, so the uniform is put on the recipe as
        // already altered. The checks and lookups below see the result of both, and a wrong name
        // that dress brings in is reported like one in the file.
        FigureRecipe recipe = Uniforms.Dress(dress(StrictJson.ReadFile<FigureRecipe>(content.PathOf(file))), rank);
        // Both limits are allowed themselves: .3 and 3 pass.
        if (recipe.size is < .3f or > 3)
            throw new ContentException($"{file}: size {recipe.size} is not between 0.3 and 3");
        if (recipe.markHeight is < .3f or > 3)
            throw new ContentException($"{file}: markHeight {recipe.markHeight} is not between 0.3 and 3");
        return new(
            name,
            Find(FigureParts.Bodies, recipe.body, nameof(recipe.body), file),
            Find(FigureParts.Heads, recipe.head, nameof(recipe.head), file),
            Find(FigureParts.Held, recipe.mainHand, nameof(recipe.mainHand), file),
            Find(FigureParts.Held, recipe.offHand, nameof(recipe.offHand), file),
            Dye(recipe.dyes, file) with
            {
                Emblem = recipe.emblem,
            },
            recipe.bearing,
            recipe.size
        )
        {
            // FigureBaker uses this text to find a fighter's pictures in the cache. The mark
            // height doesn't alter a drawing, so it is set to 1 here, and recipes that differ only
            // in it give the same text. A field that does alter the drawing must stay in.
            About = (recipe with { markHeight = 1 }).ToString(),
            Gait = recipe.gait,
            MarkHeight = recipe.markHeight,
        };
    }

    /// <summary>
    /// Names must match exactly, capitals included; the message lists the known ones in ordinal
    /// order.
    /// </summary>
    private static T Find<T>(IReadOnlyDictionary<string, T> parts, string name, string field, string file) =>
        parts.TryGetValue(name, out T? part)
            ? part
            : throw new ContentException(
                $"{file}: no {field} '{name}'. There are: {string.Join(", ", parts.Keys.Order(StringComparer.Ordinal))}"
            );

    private static Dyes Dye(DyeRecipe recipe, string file)
    {
        // Skin, hair, cloth and lining are required. They make a first set of dyes, which then
        // supplies the tone for each optional colour that the recipe leaves null.
        Dyes natural = new(
            Colour(recipe.skin, nameof(recipe.skin)),
            Colour(recipe.hair, nameof(recipe.hair)),
            Colour(recipe.cloth, nameof(recipe.cloth)),
            Colour(recipe.lining, nameof(recipe.lining))
        );
        return natural with
        {
            Linen = Or(recipe.linen, natural.Linen, nameof(recipe.linen)),
            Leather = Or(recipe.leather, natural.Leather, nameof(recipe.leather)),
            Steel = Or(recipe.steel, natural.Steel, nameof(recipe.steel)),
            Gold = Or(recipe.gold, natural.Gold, nameof(recipe.gold)),
            Glow = Or(recipe.glow, natural.Glow, nameof(recipe.glow)),
        };

        Tone Or(string? text, Tone usual, string field) => text is null ? usual : Colour(text, field);
        // The length test allows only # and six digits. TryParse alone would also take short forms
        // such as #FFF, and forms with an alpha value.
        Tone Colour(string text, string field) =>
            text.Length == 7 && SKColor.TryParse(text, out SKColor colour)
                ? colour
                : throw new ContentException($"{file}: dyes.{field} '{text}' is no colour like #5E9E4B");
    }
}
