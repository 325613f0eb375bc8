/*
 * Carries out what a player asks for on a hero's card: changing and inspecting equipment, choosing
 * a skin, and passing on requests for a reroll or a level-up. GetFullHeroInfo has to come first,
 * because it stores the hero, the permission and the mercenary flag on which the slot methods
 * rely. Attaching takes two steps: AttachInventory remembers the slot and opens the selector, and
 * the selector's event later brings the chosen id to InventorySelected, which hands it to the
 * connector. Until SetInventorySelector has supplied a selector, changes are refused with a
 * message.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.PlayerView.Heroes.Premium;

namespace Viruzurive.PlayerView.Heroes.Cards;

public interface IHeroFullInfoModel
{
    event Action<IHero>? OnHeroChanged;
    bool hasSkins { get; }
    IHeroFullInfo GetFullHeroInfo(IHero hero, IHeroesHealthProvider healthProvider, bool allowInventoryInfoView, bool heroIsMercenary);
    void AttachInventory(int slotIndex);
    void DetachInventory(int slotIndex);
    void ShowInventoryInfo(int slotIndex);
    void Deactivate();
    void SelectSkin();
    void RerollHeroSkills(IHero hero, Action completedCallback);
    void LevelUpHero(IHero hero, Action completedCallback);
}

/// <summary>What a player can do on a hero's card. Equipment and skins are optional parts.</summary>
public sealed class HeroFullInfoModel(
    HeroFullInfo.Builder infoBuilder,
    IInterpreter interpreter,
    IMessageDialog? messageDialog,
    IInventoryInfoProvider? inventoryInfoProvider,
    IInventoryConnector? inventoryConnector,
    IInventoryChangeValidator inventoryChangeValidator,
    IHeroSkinSelector? skinSelector
) : ObjectUnderProfiler, IHeroFullInfoModel, IHeroSkillRerollRequestProvider, IHeroPremiumLevelUpRequestProvider
{
    private IInventorySelector? inventorySelector;
    private IHero? activeHero;
    private bool inventoryAvailableInfo,
        activeHeroIsMercenary;
    /// <summary>
    /// Set when validation lets an attachment go on, and read when the selector reports a choice.
    /// It is not reset, so it means something only between these two moments.
    /// </summary>
    private int activeSlotIndex;

    public event Action<IHero>? OnHeroChanged;
    public event Action<IHero, Action>? OnHeroSkillRerollRequestPerformed;
    public event Action<IHero, Action>? OnHeroPremiumLevelUpRequestPerformed;

    public bool hasSkins => skinSelector is not null;
    /// <summary>
    /// The mercenary flag is not part of this test; GetHindrance asks for it separately. With no
    /// active hero the pattern fails, so the result is false.
    /// </summary>
    private bool canChangeInventory => inventoryAvailableInfo && inventorySelector is not null && activeHero is { isBot: false };

    public void SetInventorySelector(IInventorySelector? selector)
    {
        // The old selector is released first, so a replaced one can no longer cause attachments,
        // and setting the same one twice does not attach a thing twice.
        if (inventorySelector is not null)
            inventorySelector.OnInventorySelected -= InventorySelected;
        inventorySelector = selector;
        if (selector is not null)
            selector.OnInventorySelected += InventorySelected;
    }

    public IHeroFullInfo GetFullHeroInfo(
        IHero hero,
        IHeroesHealthProvider healthProvider,
        bool allowInventoryInfoView,
        bool heroIsMercenary
    )
    {
        (activeHero, inventoryAvailableInfo, activeHeroIsMercenary) = (hero, allowInventoryInfoView, heroIsMercenary);
        (infoBuilder.letChangeInventory, infoBuilder.allowInventoryInfo) = (canChangeInventory, allowInventoryInfoView);
        // The builder's flags must be set before this call, and canChangeInventory reads the
        // fields assigned above, so the order of these statements matters.
        return infoBuilder.BuildFor(hero, healthProvider, heroIsMercenary);
    }

    public void AttachInventory(int slotIndex)
    {
        if (activeHero is not { } hero)
            return;
        if (GetHindrance(hero, slotIndex) is { } reason)
        {
            messageDialog?.ShowMessage(reason, null);
            return;
        }
        // The callback keeps the hero captured here, even if activeHero changes before it runs. It
        // runs only for an unlocked slot, and there heroClass is taken to be present.
        inventoryChangeValidator.ValidateConditions(HealthKeyOf(hero), () =>
        {
            activeSlotIndex = slotIndex;
            inventorySelector?.ShowAvailableInventories(hero.heroClass!.GetSlotTypeAt(slotIndex), hero);
        });
    }

    public void DetachInventory(int slotIndex)
    {
        if (activeHero is { } hero)
            inventoryChangeValidator.ValidateConditions(HealthKeyOf(hero), () => inventoryConnector?.DetachInventory(hero, slotIndex));
    }

    public void ShowInventoryInfo(int slotIndex)
    {
        // Inspecting does not go through GetHindrance, so a thing can be viewed in a slot that
        // refuses changes. With no hero or no thing in the slot, nothing opens.
        if (activeHero?.GetInventoryAt(slotIndex) is { } worn)
            inventoryInfoProvider?.ShowInfoFor(
                worn,
                allowUpgrade: inventorySelector is not null && !activeHero.isBot,
                forUserCharacter: !activeHero.isBot,
                AttachInventoryPolicy.None
            );
    }

    /// <summary>
    /// Without a hero the slot and skin methods do nothing, and a choice that the selector reports
    /// late is dropped as well.
    /// </summary>
    public void Deactivate() => activeHero = null;

    public void SelectSkin()
    {
        if (activeHero is { } hero)
            skinSelector?.ShowFor(hero.id, skin =>
            {
                // Choosing the hero who is already shown raises no event.
                if (skin != activeHero)
                    OnHeroChanged?.Invoke(skin);
            });
    }

    public void RerollHeroSkills(IHero hero, Action completedCallback) =>
        OnHeroSkillRerollRequestPerformed?.Invoke(hero, completedCallback);

    public void LevelUpHero(IHero hero, Action completedCallback) => OnHeroPremiumLevelUpRequestPerformed?.Invoke(hero, completedCallback);

    /// <summary>
    /// A skin is checked under the id of the hero it belongs to, and other heroes under their own
    /// id.
    /// </summary>
    private static string HealthKeyOf(IHero hero) => hero.skinOfHero.Length > 0 ? hero.skinOfHero : hero.id;

    private void InventorySelected(string inventoryId)
    {
        if (activeHero is { } hero)
            inventoryConnector?.AttachInventory(inventoryId, hero, activeSlotIndex);
    }

    /// <summary>
    /// The first reason that applies wins, so a mercenary who is also a bot gets the mercenary
    /// text. Null means that the slot may be changed.
    /// </summary>
    private string? GetHindrance(IHero hero, int slotIndex)
    {
        if (activeHeroIsMercenary)
            return interpreter.Translate("default/ID_MERCENARY_INVENTORY_TOOLTIP");
        if (hero.isBot)
            return interpreter.Translate("default/ID_INVENTORY_SLOT_NPC_TOOLTIP");
        if (!inventoryAvailableInfo)
            return interpreter.Translate("default/ID_CANNOT_USE_INVENTORY_IN_REGIME");
        // Permission and bots have been dealt with above, so only a missing selector can lead
        // here.
        if (!canChangeInventory)
            return interpreter.Translate("default/ID_NO_INVENTORIES_WARNING");
        if (hero.IsSlotUnlockedAt(slotIndex))
            return null;
        // Without a class or a slot type there is no level to name, so the slot is simply denied.
        // Otherwise the level replaces {0}: level 12 puts "12" into the text.
        return hero.heroClass?.GetSlotTypeAt(slotIndex) is null or InventorySlotId.None
            ? interpreter.Translate("default/ID_SLOT_DENIED")
            : interpreter
                .Translate("default/ID_SLOT_UNLOCKED")
                .Replace("{0}", hero.GetSlotUnlockedLevelAt(slotIndex).ToString(CultureInfo.InvariantCulture));
    }
}
