/*
 * Checks a reward text while content is read and returns the ids it names, typed by kind. It uses
 * the same parser as RewardBuilder but is stricter: a single fault rejects the text, where the
 * builder only logs it.
 */
using Newtonsoft.Json;
using Viruzurive.Common.Content;

namespace Viruzurive.Player.Rewards;

/// <summary>Marks a reward in a record of the content.</summary>
public sealed class RewardTextAttribute : HoldsIdsAttribute
{
    private const int MostOfAnything = 1_000_000;

    public override object Read(string text)
    {
        try
        {
            RewardText reward = RewardText.Parse(text);
            if (reward.faults.Count > 0)
                throw new ContentException(reward.faults[0]);
            RewardText.Entry[] chests = [.. reward.lootboxes?.SelectMany(group => group) ?? []];
            RewardText.Entry[] given = [.. reward.currency ?? [], .. reward.inventories ?? [], .. reward.heroes ?? []];
            // Amounts and levels must be from 1 to 1,000,000; the parser already refuses signs, so
            // negative numbers end up as faults. If nothing is odd, Find returns a default entry,
            // whose null id fails the pattern.
            if (Array.Find(given, entry => entry.number is 0 or > MostOfAnything) is { id: not null } odd)
                throw new ContentException($"nobody gives {odd.number} of \"{odd.id}\".");
            // Single chests may have the weight 0, but a group that is empty or has only zeros
            // leaves nothing to draw.
            if (reward.lootboxes?.Exists(group => group.Sum(chest => chest.number) == 0) == true)
                throw new ContentException("a group of chests has none that can be drawn.");
            return new object[]
            {
                Ids<Kind.Currency>(reward.currency),
                Ids<Kind.Lootbox>(chests),
                Ids<Kind.Inventory>(reward.inventories),
                Ids<Kind.Hero>(reward.heroes),
            };
        }
        catch (Exception wrong) when (wrong is ArgumentException or JsonException)
        {
            throw new ContentException($"is no reward: {wrong.Message}", wrong);
        }
    }

    private static Id<TKind>[] Ids<TKind>(IEnumerable<RewardText.Entry>? entries)
        where TKind : Kind => [.. entries?.Select(entry => new Id<TKind>(entry.id)) ?? []];
}
