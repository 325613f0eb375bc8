/*
 * Checks that LandFaults finds nothing wrong with the land of the first chapter, and that it names
 * the field and the reason once a single thing in it is spoilt. Each entry of Mistakes pairs the
 * expected text with a function that makes the spoilt land. These functions copy with "with"
 * expressions, so the static land that the tests share stays as it was read.
 */
using Viruzurive.Art.Chapters;
using Viruzurive.Common.Content;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Tests.Art.Chapters;

public sealed class LandFaultsTests
{
    private static readonly ChapterLand land = ChapterLand.Read(ContentFolder.Find(), 1);

    /// <summary>
    /// Keeps the order of the config, so the outer index is a province's position in that file.
    /// </summary>
    private static readonly int[][] neighbours =
    [
        .. StrictJson
            .ReadFile<ProvincesParametersConfig>(ContentFolder.Find().PathOf("Metagame/Warmode/Maps/map_1/provinces_config.json"))
            .provinces.Select(province => province.neighbours),
    ];

    public static TheoryData<string, Func<ChapterLand, ChapterLand>> Mistakes =>
        new()
        {
            { "provinces[8] has a border with 4, and shouldn't.", land => With(land, 8, province => province with { weight = 70 }) },
            {
                "provinces[0].aside puts the landmark outside of its land, or on its border.",
                land => With(land, 0, province => province with { aside = [400, 0] })
            },
            {
                "provinces[3].landmark is 'spaceship', which nobody has drawn.",
                land => With(land, 3, province => province with { landmark = "spaceship" })
            },
            {
                "roads[0] must name two provinces that touch each other.",
                land =>
                    land with
                    {
                        roads =
                        [
                            [0, 13],
                        ],
                    }
            },
            {
                "ships[0] must be a place at sea.",
                land =>
                    land with
                    {
                        ships =
                        [
                            [1737, 1683],
                        ],
                    }
            },
        };

    /// <summary>
    /// Mistakes relies on this too: as the untouched land has no faults, a fault found there comes
    /// from the change.
    /// </summary>
    [Fact]
    public void The_first_chapter_has_none() => Assert.Empty(LandFaults.Find(land, neighbours));

    /// <summary>
    /// The text is the field, a space and the reason, such as "ships[0]" and "must be a place at
    /// sea." Contains lets a change cause further faults besides the expected one.
    /// </summary>
    [Theory]
    [MemberData(nameof(Mistakes))]
    public void Each_mistake_is_named_with_its_field(string fault, Func<ChapterLand, ChapterLand> make) =>
        Assert.Contains(fault, LandFaults.Find(make(land), neighbours).Select(found => $"{found.Field} {found.Reason}"));

    /// <summary>
    /// Replaces the province at one position of the list and passes the others on as they are. The
    /// number is the index in the list, as in "provinces[8]".
    /// </summary>
    private static ChapterLand With(ChapterLand land, int province, Func<LandProvince, LandProvince> change) =>
        land with
        {
            provinces = [.. land.provinces.Select((one, id) => id == province ? change(one) : one)],
        };
}
