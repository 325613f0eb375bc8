/*
 * Loads the real game content in each language and checks that every spell with a description
 * yields a finished text that also names its price.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleScene.Hud.Spells;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;

namespace Viruzurive.Tests.BattleScene.Hud;

public sealed class SpellTextTests
{
    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public void All_numbers_of_a_spell_find_their_place_in_its_text(string language)
    {
        ContentFolder folder = ContentFolder.Find();
        Localization.table = new TextSheets(folder) { language = language };
        // The service is static, so one left by another test is dropped before a new one starts.
        // The finally block clears it again.
        GameService.Get = null;
        new GameService(BattleContent.Load(folder), new BattleGameConfig()).Start();
        try
        {
            string[] texts =
            [
                .. GameService
                    .SpellManager.spells.Where(spell => spell.locDescId.Length > 0)
                    .Select(SpellsLocalizationHelper.GetSpellBookDescriptionText),
            ];
            // A brace left in the text is a placeholder that got no number.
            Assert.DoesNotContain(texts, static text => text.Contains('{') || text.StartsWith('*'));
            string price = "\n\n" + Localization.Loc("ui/tooltip_cost"),
                free = $"{price} {Localization.Loc("ui/spell_is_free")}";
            // The price is either the word for free at the very end or a row of sprites.
            Assert.All(texts, text => Assert.True(text.EndsWith(free) || text.Contains(price + "<sprite"), text));
        }
        finally
        {
            GameService.Get = null;
            Localization.table = null;
        }
    }
}
