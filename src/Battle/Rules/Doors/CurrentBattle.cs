using Viruzurive.Battle.Rules.Matches;

namespace Viruzurive.Battle.Rules.Doors;

/// <summary>
/// The battle that this thread plays and what started it. The window, every test and every simulation has its own, so that they run
/// side by side.
/// </summary>
public static class CurrentBattle
{
    private static readonly IBattleInjection nothingBehind = new NothingBehind();

    [ThreadStatic]
    private static IBattleInjection? currentInjection;

    [ThreadStatic]
    private static Match? currentMatch;

    public static bool hasInjection => currentInjection is not null;

    /// <summary>
    /// The connection to the code that started the battle. When none is set, the default answers of <see cref="IBattleInjection"/> hold.
    /// </summary>
    public static IBattleInjection injection => currentInjection ?? nothingBehind;
    public static Match? match => currentMatch;

    /// <summary>The code that is told what happens in a match. Nobody is told of what happens in a copy.</summary>
    public static IBattleInjection ListenerOf(Match match) => match.isCopy ? nothingBehind : injection;

    public static void SetInjection(IBattleInjection? injection) => currentInjection = injection;

    public static void SetMatch(Match? match) => currentMatch = match;

    private sealed class NothingBehind : IBattleInjection;
}
