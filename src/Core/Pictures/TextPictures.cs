using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;

namespace Viruzurive.Core.Pictures;

/// <summary>The icons that stand in texts: by their own name, or by the number that a table of the game gives them.</summary>
public sealed class TextPictures(ResourceLibrary resources) : IInlinePictures
{
    // csharpier-ignore
    private static readonly Dictionary<string, string[]> sheets = new(StringComparer.Ordinal)
    {
        ["currencies"] = ["gold", "silver", "glory", "wood", "ore", "sulfur", "mercury", "orichalcum", "primo", "key"],
        ["geo"] = ["pawn", "jar"],
        ["lootboxes"] =
        [
            "chest wood", "chest iron", "chest silver", "chest gold", "chest crier", "chest guild",
            "chest iron", "chest gold", "chest iron", "chest gold", "chest mystic",
        ],
    };

    // Names that texts use for icons with another name.
    private static readonly Dictionary<string, string> aliases = new(StringComparer.Ordinal) { ["wind"] = "air" };

    private readonly Dictionary<(string, string), Sprite?> found = [];

    /// <summary>Whether the sheet has an icon of this number.</summary>
    public static bool Has(string sheet, int index) => sheets.TryGetValue(sheet, out string[]? names) && index >= 0 && index < names.Length;

    public Sprite? Find(string sheet, string picture)
    {
        if (!found.TryGetValue((sheet, picture), out Sprite? sprite))
            found[(sheet, picture)] = sprite = Load(sheet, picture);
        return sprite;
    }

    private Sprite? Load(string sheet, string picture)
    {
        string name = picture;
        if (sheet.Length > 0 && int.TryParse(picture, out int index))
        {
            if (!Has(sheet, index))
            {
                Log.Error($"TextPictures.Load ~ no such icon [{sheet}, {picture}]");
                return null;
            }
            name = sheets[sheet][index];
        }
        return resources.Load<Sprite>($"{PictureSheets.Common}/icon/{aliases.GetValueOrDefault(name, name)}/small");
    }
}
