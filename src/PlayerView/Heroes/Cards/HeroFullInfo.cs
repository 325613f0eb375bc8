/*
 * Carries the content of a hero's card from the nested Builder to the view. The interfaces offer
 * it for reading only, while the classes behind them have setters because the Builder fills them
 * step by step. Texts, traits and slots start out empty rather than null, so a reader has to check
 * for null only where the type says so.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Heroes.Cards;

/// <summary>All that a hero's card says, in the player's language.</summary>
public interface IHeroFullInfo
{
    string id { get; }
    string name { get; }
    string description { get; }
    IHeroResource avatar { get; }

    /// <summary>The name of the figure that stands on the card.</summary>
    string character { get; }
    /// <summary>
    /// The hero's current level, whose meaning levelTooltip explains; at the highest level that
    /// text can name the monument.
    /// </summary>
    int level { get; }
    string levelTooltip { get; }

    /// <summary>The monument that has to be built before the hero can rise further; empty while he can.</summary>
    string raisingMonument { get; }
    /// <summary>
    /// The value at the time of building. While the card is open, the controller sends later
    /// changes straight to the view and doesn't write them here.
    /// </summary>
    int health { get; }
    int speed { get; }
    int power { get; }
    int additionalPower { get; }
    /// <summary>
    /// Already contains additionalLuck and is never built below 0.
    /// </summary>
    int luck { get; }
    /// <summary>
    /// Given apart so that the share can be shown. It isn't held at 0 as luck is, and must not be
    /// added to luck again.
    /// </summary>
    int additionalLuck { get; }
    int life { get; }
    int additionalLife { get; }
    int intelligence { get; }
    int additionalIntelligence { get; }
    int regeneration { get; }
    int additionalRegeneration { get; }
    int agility { get; }
    /// <summary>
    /// Already contains additionalArmor.
    /// </summary>
    int armor { get; }
    /// <summary>
    /// Already contains additionalKindredBonus, which is all of it for a hero without a kindred.
    /// </summary>
    int kindredBonus { get; }
    int additionalAgility { get; }
    int additionalArmor { get; }
    int additionalKindredBonus { get; }
    /// <summary>
    /// Null when the hero has no command in this place; the other two follow the same rule.
    /// </summary>
    ICommandShortInfo? firstCommand { get; }
    ICommandShortInfo? secondCommand { get; }
    ICommandShortInfo? thirdCommand { get; }
    /// <summary>
    /// A hero without a class has empty texts and no icon here, not null. Kindred and race do the
    /// same.
    /// </summary>
    IHeroClassInfo heroClass { get; }
    IHeroKindredInfo heroKindred { get; }
    IHeroRaceInfo heroRace { get; }
    /// <summary>
    /// Ordered by the hero's slot numbers, locked slots included.
    /// </summary>
    IInventorySlotInfo[] slots { get; }
}

public interface ICommandShortInfo
{
    ICommandResource iconResource { get; }
    string name { get; }
    string description { get; }
}

public interface IHeroClassInfo
{
    string name { get; }
    string description { get; }
    Sprite? icon { get; }
}

public interface IHeroKindredInfo
{
    string id { get; }
    string name { get; }
    string description { get; }
    Sprite? icon { get; }
}

public interface IHeroRaceInfo
{
    string name { get; }
    string description { get; }
    Sprite? icon { get; }
}

/// <summary>An equipment slot. One without a type is locked, and its hint says why.</summary>
public interface IInventorySlotInfo
{
    InventorySlotId slotType { get; }
    IInventoryResource? inventoryRenderResource { get; }

    /// <summary>Whether the player has something that fits this slot.</summary>
    bool hasAvailableInventories { get; }
    /// <summary>
    /// True only for a filled slot whose equipment the player may change.
    /// </summary>
    bool canBeDetached { get; }
    /// <summary>
    /// Needs the right to change equipment as well as an upgrade that the inventory repository
    /// allows.
    /// </summary>
    bool canBeUpgraded { get; }
    string hint { get; }
}

public sealed partial class HeroFullInfo : ObjectUnderProfiler, IHeroFullInfo
{
    /// <summary>
    /// One instance stands in for a missing class, kindred or race on all cards. Its properties
    /// can't be set after creation, so no card can change it for another.
    /// </summary>
    private static readonly TraitInfo nothing = new("", "", "", null);

    public string id { get; set; } = "";
    public string name { get; set; } = "";
    /// <summary>
    /// Has no empty value to start with, so whoever creates the object must give it.
    /// </summary>
    public required IHeroResource avatar { get; set; }
    public string character { get; set; } = "";
    public string description { get; set; } = "";
    public int level { get; set; }
    public string levelTooltip { get; set; } = "";
    public string raisingMonument { get; set; } = "";
    public int health { get; set; }
    public int speed { get; set; }
    public int power { get; set; }
    public int additionalPower { get; set; }
    public int luck { get; set; }
    public int additionalLuck { get; set; }
    public int life { get; set; }
    public int additionalLife { get; set; }
    public int intelligence { get; set; }
    public int additionalIntelligence { get; set; }
    public int regeneration { get; set; }
    public int additionalRegeneration { get; set; }
    public int agility { get; set; }
    public int additionalAgility { get; set; }
    public int armor { get; set; }
    public int additionalArmor { get; set; }
    public int kindredBonus { get; set; }
    public int additionalKindredBonus { get; set; }
    public ICommandShortInfo? firstCommand { get; set; }
    public ICommandShortInfo? secondCommand { get; set; }
    public ICommandShortInfo? thirdCommand { get; set; }
    public IHeroClassInfo heroClass { get; set; } = nothing;
    public IHeroKindredInfo heroKindred { get; set; } = nothing;
    public IHeroRaceInfo heroRace { get; set; } = nothing;
    public IInventorySlotInfo[] slots { get; set; } = [];

    public sealed record CommandShortInfo(ICommandResource iconResource, string name, string description) : ICommandShortInfo;

    /// <summary>
    /// One record serves the three trait interfaces, since they ask for the same things; only the
    /// kindred's also asks for the id.
    /// </summary>
    public sealed record TraitInfo(string id, string name, string description, Sprite? icon)
        : IHeroClassInfo,
            IHeroKindredInfo,
            IHeroRaceInfo;

    /// <summary>
    /// Left as created, it describes a slot that offers nothing: no picture, no hint, and the three
    /// flags false.
    /// </summary>
    public sealed class InventorySlotInfo : IInventorySlotInfo
    {
        public InventorySlotId slotType { get; set; }
        public IInventoryResource? inventoryRenderResource { get; set; }
        public bool hasAvailableInventories { get; set; }
        public bool canBeDetached { get; set; }
        public bool canBeUpgraded { get; set; }
        public string hint { get; set; } = "";
    }
}
