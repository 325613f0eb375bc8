/*
 * Reads the game's real hero list and checks that the figure derived from a hero's id shows his
 * rank. A higher number at the end of the id can add a mark such as +1, while ids without a number
 * just become lower case.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Content;
using Viruzurive.Common.Figures;

namespace Viruzurive.Tests.Battle.Rules;

/// <summary>Fighters of the same kind are told apart by what they wear.</summary>
public sealed class SeasonedTests
{
    [Theory]
    [InlineData("FARMHAND", "farmhand")]
    [InlineData("FARMHAND_6", "farmhand")]
    [InlineData("FARMHAND_9", "farmhand+1")]
    [InlineData("GRAVEDIGGER_18", "gravedigger+2")]
    [InlineData("GRAVEDIGGER_27", "gravedigger+3")]
    [InlineData("LORENZ", "lorenz")] // known by his own clothes
    [InlineData("WREN_ON_LEAVE", "wren_on_leave")]
    public void A_uniform_tells_how_long_somebody_has_fought(string id, string figure)
    {
        HeroPropertiesConfig config = StrictJson.ReadFile<HeroPropertiesConfig>(ContentFolder.Find().PathOf("Configs/Heroes.json"));
        HeroProperties hero = new(config.heroes.Single(hero => hero.id == id));
        Assert.Equal(figure, hero.figure);
        // Reading the figure must drop the mark again: gravedigger+2 has to lead back to the
        // hero's character.
        Assert.Equal(hero.character, Seasoned.Read(figure).Person);
    }
}
