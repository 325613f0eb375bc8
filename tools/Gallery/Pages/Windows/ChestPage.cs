/*
 * Plays the opening of a chest whose contents are set by the page. Derived pages pass the chest's
 * name, whether money comes with it, and the ids of the things. Open gives the view its repository
 * and its source of animators before ShowAnimation, then passes the contents as an OpenedLootbox.
 */
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Stages;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.Chests.Opening;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>A chest that opens, without a game around it.</summary>
public abstract class ChestPage(string chest, bool comesWithMoney, params string[] things) : WindowPage
{
    /// <summary>
    /// MoodyChestPage uses the silver chest too. Without the special case both it and
    /// SilverChestPage would be called "chest-silver".
    /// </summary>
    public override string name => "chest-" + (comesWithMoney ? "moody" : chest);

    protected override void Open(Stage stage, Transform canvas)
    {
        IInventoryRepository equipment = new SampleRoster(stage, canvas).services.Require<IInventoryRepository>();
        LootboxOpenAnimationView view = canvas.MakeView<LootboxOpenAnimationView>("Metagame/UI/LootboxOpenAnimation");
        view.SetInventoryRepository(equipment);
        view.SetAnimatorsProvider(new Animators(stage, chest));
        // A thing's amount is its place in the list, counted from 1, so the four things of the
        // gold chest come as 1, 2, 3 and 4 pieces. Without money the income is null.
        view.ShowAnimation(
            new OpenedLootbox(
                default,
                [.. things.Select((thing, i) => Draw(equipment.GetInventory(thing)!, i + 1))],
                comesWithMoney ? new UniversalIncome() : null
            )
        );
    }

    private static ILootboxItemInfo Draw(IInventory thing, int amount) =>
        new OpenedLootbox.LootboxItemInfo(LootboxItemType.Inventory, thing.id, amount, thing.renderResource.ToLootboxItemRenderer());

    private sealed class Animators(Stage stage, string chest) : ILootboxAnimatorsProvider
    {
        /// <summary>
        /// The clips are chosen by the page's chest and the number of slots, not by lootboxType:
        /// "gold" with four slots ends in "gold/4". The callback runs before this method returns,
        /// and its controller is null if no clips are found.
        /// </summary>
        public void LoadOpenAnimatorFor(LootboxType lootboxType, int slotsTotal, Action<ILootboxAnimator>? loadedCallback) =>
            loadedCallback?.Invoke(new Opening(stage.world.resources.Load<ClipSet>($"{ChestOpenings.Folder}{chest}/{slotsTotal}")));
    }

    private sealed record Opening(ClipSet? controller) : ILootboxAnimator
    {
        public void Unload() { }
    }
}

public sealed class WoodenChestPage() : ChestPage("wood", false, "TEA_COSY");

public sealed class IronChestPage() : ChestPage("iron", false, "ROYAL_RAKE", "POSTSCRIPT_HAT");

public sealed class SilverChestPage() : ChestPage("silver", false, "LETTERBOX_DOOR", "BEE_VEIL", "WRONG_STAR");

public sealed class GoldChestPage()
    : ChestPage("gold", false, "LIGHTHOUSE_NIGHTCAP", "REVERSIBLE_COAT", "ARMOUR_THAT_FITS", "CURTAIN_RING");

public sealed class GuildChestPage() : ChestPage("guild", false, "LETTERBOX_DOOR", "BEE_VEIL");

public sealed class CrierChestPage() : ChestPage("crier", false, "POSTSCRIPT_HAT");

public sealed class MoodyChestPage() : ChestPage("silver", true, "HORDE_SPOON", "MAYORS_CHAIR", "CLOTHES_LINE");
