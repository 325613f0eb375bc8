/*
 * Turns the server's JSON about an opponent's heroes, their equipment and the gate's bonus into
 * the data that the rest of the duel code reads. The hero parser reads a list of heroes and passes
 * each one's equipment, a JSON text inside the JSON, to the inventories parser. The bonus parser
 * works on a text of its own. None of them catches a JsonException, so the caller has to.
 */
using System.Text.Json;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Online;

namespace Viruzurive.Player.Duels.Opponents;

public interface IPvpOpponentHeroDataParser
{
    /// <exception cref="JsonException"/>
    IReadOnlyList<IPvpOpponentHeroData> Decode(string serverFormat);
}

public interface IPvpOpponentHeroInventoriesDataParser
{
    /// <returns>None for somebody who wears nothing.</returns>
    /// <exception cref="JsonException"/>
    IReadOnlyList<IPvpOpponentHeroInventoryData>? Decode(string? serverFormat);
}

/// <summary>Reads the heroes of somebody else, as the server describes them.</summary>
public sealed class PvpOpponentHeroDataParser(IPvpOpponentHeroInventoriesDataParser inventoriesParser)
    : ObjectUnderProfiler,
        IPvpOpponentHeroDataParser
{
    /// <summary>
    /// The list is filled before the method returns, so broken equipment of any hero throws here
    /// and not later, when somebody walks through the result.
    /// </summary>
    public IReadOnlyList<IPvpOpponentHeroData> Decode(string serverFormat) =>
        [
            .. ServerAnswer
                .Read<HeroRecord[]>(serverFormat)
                .Select(hero => new PvpOpponentHeroData(hero, inventoriesParser.Decode(hero.inventories))),
        ];

    /// <summary>A hero as the server sends him.</summary>
    /// <param name="inventories">
    /// The hero's equipment: a text that holds a list of <see cref="PvpOpponentHeroInventoriesDataParser.InventoryRecord"/>.
    /// </param>
    public sealed record HeroRecord(
        string id,
        int level,
        int experience = 0,
        int luck = 0,
        int might = 0,
        int vitality = 0,
        int dexterity = 0,
        int regeneration = 0,
        int intelligence = 0,
        string? inventories = null
    );

    /// <summary>
    /// Passes the numbers on from the record, but offers the equipment already decoded in place of
    /// its text.
    /// </summary>
    public sealed class PvpOpponentHeroData(HeroRecord record, IReadOnlyList<IPvpOpponentHeroInventoryData>? inventories)
        : IPvpOpponentHeroData
    {
        public string heroId => record.id;
        public int level => record.level;
        public int experience => record.experience;
        public int luck => record.luck;
        public int might => record.might;
        public int intelligence => record.intelligence;
        public int regeneration => record.regeneration;
        public int vitality => record.vitality;
        public int dexterity => record.dexterity;
        public IReadOnlyList<IPvpOpponentHeroInventoryData>? inventories { get; } = inventories;
    }
}

public sealed class PvpOpponentHeroInventoriesDataParser : ObjectUnderProfiler, IPvpOpponentHeroInventoriesDataParser
{
    /// <summary>
    /// An empty "{}" is an object and not a list, so it is sorted out before the text is read as an
    /// array. A list without entries, "[]", gives an empty list and not null. For example,
    /// [{"id":"sword","level":3}] gives one sword of level 3, amount 1, in slot 0.
    /// </summary>
    public IReadOnlyList<IPvpOpponentHeroInventoryData>? Decode(string? serverFormat) =>
        serverFormat is null or "" or "{}"
            ? null
            :
            [
                .. ServerAnswer
                    .Read<InventoryRecord[]>(serverFormat)
                    .Select(worn => new PvpOpponentHeroInventoryData(worn.id, worn.level, worn.amount, worn.slot)),
            ];

    /// <summary>
    /// The defaults stand in for what the server leaves out: the first slot and a single piece.
    /// </summary>
    public sealed record InventoryRecord(string id, int level, int slot = 0, int amount = 1);

    /// <summary>
    /// Here the amount comes before the slot, the other way round than in InventoryRecord. Both are
    /// int, so the compiler wouldn't notice if they were swapped.
    /// </summary>
    public sealed record PvpOpponentHeroInventoryData(string inventoryId, int level, int amount, int slotIndex)
        : IPvpOpponentHeroInventoryData;
}

public interface IPvpOpponentDefendersBonusParser
{
    /// <returns>None for a gate without one.</returns>
    /// <exception cref="JsonException"/>
    IPvpDefendersBonusData? Decode(string? serverFormat);
}

public sealed class PvpOpponentDefendersBonusParser : ObjectUnderProfiler, IPvpOpponentDefendersBonusParser
{
    /// <summary>
    /// Only null and an empty text mean that there is no bonus; anything else is read as one
    /// BonusRecord. For example, {"id":"wall","level":2} gives the bonus "wall" at level 2.
    /// </summary>
    public IPvpDefendersBonusData? Decode(string? serverFormat)
    {
        if (serverFormat is null or "")
            return null;
        BonusRecord bonus = ServerAnswer.Read<BonusRecord>(serverFormat);
        return new PvpDefendersBonusData(bonus.id, bonus.level);
    }

    public sealed record BonusRecord(string id, int level);

    public sealed record PvpDefendersBonusData(string bonusId, int bonusLevel) : IPvpDefendersBonusData;
}
