/*
 * Takes the spells that are free, then goes once through all spells and raises those whose whole
 * price the player can pay without touching what Building saves for urgent houses.
 */
using Viruzurive.Player.Money;
using Viruzurive.Player.Statistics;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Bench.Campaign;

/// <summary>Learns spells with the resources that no house needs.</summary>
internal static class Book
{
    public static void Learn(Mayor player)
    {
        ISpellBookModel book = player.game.Get<ISpellBookModel>();
        ICurrencyRepository purse = player.game.Get<ICurrencyRepository>();
        // While any requirement is open, not even the free spells are taken.
        if (book.IsSpellbookRequirementsMet().Count > 0)
            return;
        // Copied first, since setting a level may change which spells are free.
        foreach (string free in book.GetFreeSpells().ToArray())
            book.SetSpellLevel(free, 1);
        Dictionary<string, int> saved = Building.SavedFor(player.game);
        // Low levels come first. The order is fixed before the loop, so a spell rises by one level
        // at most in each call.
        foreach (ISpellBookSpellModel spell in book.SpellModels.OrderBy(spell => spell.level))
            if (
                book.CanGoOn(spell)
                && book.GetRequirements(spell.id, spell.level + 1) is var cost
                && cost.All(part =>
                    purse.GetCurrencyAmount(purse.GetCurrencyId(part.Key))
                    >= part.Value + saved.GetValueOrDefault(purse.GetCurrencyId(part.Key))
                )
                && book.Raise(spell.id, cost)
            )
            {
                // Reaching level 1 is learning, not upgrading, so it isn't counted.
                if (spell.level > 1)
                    player.game.Get<IUserStatistics>().upgradedSpellBookSpellsTotal++;
                player.Spend(.2);
            }
    }
}
