/*
 * Compares two content files, the chests and their opening animations, and reports a fault for
 * each simple chest that has no matching animation. A match needs both the same look and the same
 * number of slots.
 */
using Viruzurive.Common.Content;
using Viruzurive.Player.Chests;
using Viruzurive.PlayerView.Chests.Opening;

namespace Viruzurive.Game.Start.Configs;

/// <summary>Finds chests for which the content doesn't say how they are opened.</summary>
public sealed class ChestOpeningsCheck : IContentCheck
{
    public void Run(ContentReport report)
    {
        GameConfigsLocator configs = new();
        string openings = configs.lootboxesAnimationsConfigLocation.path + ".json";
        // If either file can't be read there is nothing to compare, so the check ends without a
        // fault of its own.
        if (
            report.Read<LootboxesParametersConfig>(configs.lootboxesConfigLocation.path + ".json") is not { } chests
            || report.Read<LootboxesAnimationsParametersConfig>(openings) is not { } known
        )
            return;
        // A chest with 3 slots isn't served by an opening of its type for 4. The fault is laid on
        // the animations file, where the entry has to be added.
        foreach (SimpleLootboxSettings chest in chests.simpleLootboxes)
            if (
                !known.openAnimationSettings.Any(opening =>
                    opening.lootboxType == chest.type && opening.slotsNumber == chest.itemsSlotsTotal
                )
            )
                report.Fault(
                    openings,
                    "openAnimationSettings",
                    $"has nothing for {chest.id}, which looks like {chest.type} and holds {chest.itemsSlotsTotal}."
                );
    }
}
