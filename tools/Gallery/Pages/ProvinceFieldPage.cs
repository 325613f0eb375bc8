/*
 * Opens a battle on the field of one province. The page's id gives a chapter and a province, which
 * pick the map from the chapter's provinces_config.json. The same numbers pick the landmark from
 * the chapter's land, and a small injection hands it to the battle.
 */
using System.Globalization;
using System.Text.Json;
using Viruzurive.Art.Chapters;
using Viruzurive.BattleScene;
using Viruzurive.Common.Content;
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Gallery.Pages;

/// <summary>
/// The field of a province, and far behind it what the campaign's map shows there: --id 2.5 is the second chapter's fifth province.
/// </summary>
public sealed class ProvinceFieldPage : BattlePage
{
    public override string name => "battle-province";
    public override bool takesId => true;

    protected override string map =>
        JsonDocument
            .Parse(File.ReadAllText(ContentFolder.Find().PathOf($"Metagame/Warmode/Maps/map_{place.Chapter}/provinces_config.json")))
            .RootElement.GetProperty("provinces")[place.Province]
            .GetProperty("map")
            .GetString()!;

    private (int Chapter, int Province) place
    {
        get
        {
            string[] parts = (id ?? "1.1").Split('.');
            // 2.5 gives chapter 2 and province 5. An id without a dot, such as 3, gives 3 for
            // both, because its first part is also its last.
            return (int.Parse(parts[0], CultureInfo.InvariantCulture), int.Parse(parts[^1], CultureInfo.InvariantCulture));
        }
    }

    /// <summary>
    /// The province's number indexes this list and the one in the config, so both must keep the
    /// same order.
    /// </summary>
    protected override BattleInjection MakeInjection() =>
        new Province(ChapterLand.Read(ContentFolder.Find(), place.Chapter).provinces[place.Province].landmark);

    private sealed class Province(string sight) : DefaultBattleInjection
    {
        public override string? landmark => sight;
    }
}
