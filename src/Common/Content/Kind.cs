namespace Viruzurive.Common.Content;

/// <summary>The kinds of things that an id can name. A kind also belongs to the one from which it derives.</summary>
public abstract class Kind
{
    /// <summary>Anything that a reward may contain.</summary>
    public abstract class Gift : Kind;

    /// <summary>All who fight: heroes, the computer's fighters, titans, skins.</summary>
    public abstract class Hero : Gift;

    public abstract class Spell : Kind;

    /// <summary>A battlefield: a file in "Configs/Maps".</summary>
    public abstract class Map : Kind;

    /// <summary>Anything that the market may sell.</summary>
    public abstract class Product : Gift;

    /// <summary>A currency, named by its name or its id, as in a reward.</summary>
    public abstract class Currency : Product;

    /// <summary>A currency that is named by its name alone, as in a price.</summary>
    public abstract class CurrencyName : Currency;

    /// <summary>A currency that is named by its id alone, as in the wallet.</summary>
    public abstract class CurrencyId : Currency;

    /// <summary>Written words between people, in "Configs/ScenarioSpeech".</summary>
    public abstract class Talk : Kind;

    /// <summary>Equipment.</summary>
    public abstract class Inventory : Product;

    public abstract class Lootbox : Product;

    public abstract class Building : Kind;

    public abstract class Quest : Kind;

    public abstract class GameEvent : Kind;

    /// <summary>A thing that players gather for a game event.</summary>
    public abstract class GameEventObject : Kind;

    public abstract class Reminder : Kind;

    /// <summary>A button below the town's name.</summary>
    public abstract class Announcement : Kind;

    /// <summary>The picture of an event in the arena.</summary>
    public abstract class Scene : Kind;

    /// <summary>What lies behind on the stamp of a game event.</summary>
    public abstract class Backdrop : Kind;

    /// <summary>What stands in front on the stamp of a game event.</summary>
    public abstract class Emblem : Kind;

    /// <summary>The picture of a thing that players gather for a game event.</summary>
    public abstract class Find : Kind;

    public abstract class Province : OfFolder;

    /// <summary>A kind whose ids belong to a folder: "3" is found in the same folder, "Metagame/Warmode/Maps/map_2/3" in another.</summary>
    public abstract class OfFolder : Kind;
}
