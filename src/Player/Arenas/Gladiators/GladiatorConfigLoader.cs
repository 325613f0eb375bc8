using Viruzurive.Common.Content;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Arenas.Gladiators;

/// <param name="pair">The fights that there can be.</param>
/// <param name="bet">The sets of stakes, of which one is on offer at a time.</param>
/// <param name="jackpot">The levels of the jackpot. The first holds until the jar has been filled once.</param>
public sealed record GladiatorParametersConfig(GladiatorPair[] pair, GladiatorBet[] bet, GladiatorJackpot[] jackpot);

/// <param name="map">The map on which the pair fights; empty for the gladiators' own map.</param>
public sealed record GladiatorPair(
    string id,
    [IdOf<Kind.Hero>] string[] attacker,
    [IdOf<Kind.Hero>] string[] defender,
    [IdOf<Kind.Map>] string map
)
{
    private const string OwnMap = "gladiators_arena";

    /// <summary>The map on which the pair fights.</summary>
    public string GetMap() => map.Length > 0 ? map : OwnMap;
}

/// <summary>A set of four stakes: three that cost something, and the free one of the day.</summary>
/// <param name="jackpot">How much each stake adds to the jackpot.</param>
public sealed record GladiatorBet(string id, [Price] string[] bet, int[] jackpot)
{
    private readonly UniversalBill[] bills = [.. bet.Select((stake, i) => UniversalBill.Parse(stake, $"{id}: bet[{i}]"))];

    public int billsCount => bills.Length;

    public IBill GetBillAt(int index) => bills[index];
}

/// <param name="value">The amount at which the jackpot is full.</param>
/// <param name="reward">The chest that the player gets for a full jar.</param>
public sealed record GladiatorJackpot(int level, int value, [IdOf<Kind.Lootbox>] string reward);

public interface IGladiatorConfig
{
    IReadOnlyList<GladiatorPair> pairs { get; }
    IReadOnlyList<GladiatorBet> bets { get; }
    IReadOnlyList<GladiatorJackpot> jackpots { get; }

    /// <returns>None for a level that there isn't.</returns>
    GladiatorJackpot? GetJackpotById(int level);
}

public sealed class GladiatorConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<GladiatorParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    private const int Stakes = 4;

    protected override IConfig CreateConfig(GladiatorParametersConfig parameters)
    {
        if (parameters.pair.Length == 0 || parameters.bet.Length == 0 || parameters.jackpot.Length == 0)
            throw new ContentException("pair, bet and jackpot: nobody can bet without one of each.");
        if (Array.Find(parameters.pair, static pair => pair.attacker.Length == 0 || pair.defender.Length == 0) is { } alone)
            throw new ContentException($"{alone.id}: one side has nobody.");
        if (Array.Find(parameters.bet, static bet => bet.bet.Length != Stakes || bet.jackpot.Length != Stakes) is { } odd)
            throw new ContentException($"{odd.id}: bet and jackpot need {Stakes} values each.");
        if (Array.Find(parameters.jackpot, static jackpot => jackpot.value < 1) is { } empty)
            throw new ContentException($"jackpot {empty.level}: value is {empty.value}.");
        return new GladiatorConfig(parameters);
    }

    private sealed class GladiatorConfig(GladiatorParametersConfig source) : BaseConfig(remoteConfigLoader: null), IGladiatorConfig
    {
        public IReadOnlyList<GladiatorPair> pairs => source.pair;
        public IReadOnlyList<GladiatorBet> bets => source.bet;
        public IReadOnlyList<GladiatorJackpot> jackpots => source.jackpot;

        public GladiatorJackpot? GetJackpotById(int level) => Array.Find(source.jackpot, jackpot => jackpot.level == level);
    }
}
