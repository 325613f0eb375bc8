/*
 * Builds the battle rules and the grounds of maps on first use and keeps them. A thread calls
 * UseRules to make the shared GameService its current one.
 */
using System.Collections.Concurrent;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Common.Content;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Metagame.BattleSetup;

/// <summary>What battles without a scene go by. It is read once, and all threads share it.</summary>
public static class UnseenBattles
{
    private static readonly ConcurrentDictionary<string, GroundJson> grounds = new(StringComparer.Ordinal);
    /// <summary>
    /// StartRules runs once while other threads wait for it; if it throws, later calls get the same
    /// exception.
    /// </summary>
    private static readonly Lazy<GameService> rules = new(StartRules);

    /// <summary>On this thread.</summary>
    public static void UseRules() => GameService.Get = rules.Value;

    /// <summary>
    /// Threads that race for a new map may each load it, but all get the one that was stored.
    /// </summary>
    public static GroundJson GroundOf(string mapName) => grounds.GetOrAdd(mapName, static name => GroundJson.Load(ContentFolder.Find(), name));

    private static GameService StartRules()
    {
        // The caller's own service is put back at the end, so building the rules doesn't switch
        // it; only UseRules does.
        GameService? before = GameService.Get;
        GameService.Get = null;
        ContentFolder content = ContentFolder.Find();
        GameService started = new(BattleContent.Load(content), BattleNumbers.Read(content));
        started.Start();
        GameService.Get = before;
        return started;
    }
}
