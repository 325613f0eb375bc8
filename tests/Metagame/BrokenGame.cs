using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Rules.Choices;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Simulation;
using Viruzurive.BattleScene;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Common.Routines;
using Viruzurive.Common.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.SpellBook;

namespace Viruzurive.Tests.Metagame;

/// <summary>
/// Bots fight for a player whose game ends again and again in the midst of a battle. Each time he goes on with what lies on the disk.
/// </summary>
/// <param name="isKilled">
/// Whether the game is killed. Otherwise its state is only recorded at the moments when it would have been killed.
/// </param>
/// <param name="moments">Receives the state of the battle and everybody's health at each of these moments.</param>
internal sealed class BrokenGame(Func<WindowlessGame> open, int seed, bool isKilled, List<string> moments) : IDisposable
{
    private readonly Random ends = new(seed);

    public WindowlessGame game { get; private set; } = open();

    /// <summary>The last battle as it ended.</summary>
    public BattleInjection? ended { get; private set; }

    /// <param name="goOn">Loads the interrupted battle, as the game does at its start.</param>
    /// <returns>Whether the player has won the battle.</returns>
    public bool Fight(IBattleConfig config, RandomGenerator chance, Func<IGameServicesProvider, ILoadingOperation> goOn)
    {
        _ = game.battles;
        foreach (IHeroCommand spell in game.Get<IHeroCommandsRepository>().GetSpellBookSpells())
            game.Get<ISpellBookStorage>().SetSpellLevel(spell.commandId, 2);
        BotBattle battle = Begin(chance, save: null);
        config.battleInjection.OnLevelStarted();
        config.battleInjection.Activate();
        while (!battle.isOver)
        {
            BookBot.Cast(battle.context);
            if (battle.isOver)
                break;
            // After a restart the AI plans its turn anew. The game without interruptions must do so too, or the two would differ.
            AiTurn turn = new(battle.context.activeUnit!, new AiService().InitWithContext(battle.context));
            bool isEnd = false;
            while (turn.goesOn && !isEnd)
            {
                turn.Step().RunCoroutineWithoutYields();
                isEnd = ends.Next(60) == 0;
            }
            bool isDone = !turn.goesOn;
            turn.Release();
            if (isDone)
                battle.PassTurn();
            if (!isEnd || battle.isOver)
                continue;
            if (isKilled)
                Restart();
            moments.Add($"{StateHash.Of(battle.context)} {string.Join(' ', battle.match.units.Select(unit => $"{unit.name} {unit.hp}"))}");
        }
        bool isWon = battle.context.winner == battle.match.team1;
        if (isWon)
            config.battleInjection.ProcessSuccessBattleResult(static _ => { });
        else
            config.battleInjection.ProcessLostBattleResult(static () => { });
        battle.Release();
        game.EndFrame();
        ended = config.battleInjection;
        return isWon;

        void Restart()
        {
            new IngameSaveManager(game.Get<IPreferences>(), static () => 0).Save(0, battle.context, timeOut: null);
            game.EndFrame();
            RandomState state = battle.match.randomGenerator.State;
            battle.Release();
            Reopen();
            _ = game.battles;
            game.choices.fights = resumed =>
            {
                config = resumed;
                return new(false, 0);
            };
            goOn(game.services).Perform().RunCoroutineWithoutYields();
            game.choices.fights = null;
            battle = Begin(new(0), new IngameSaveManager(game.Get<IPreferences>(), static () => 0).Load(0));
            battle.match.randomGenerator.State = state;
            config.battleInjection.Activate();
        }

        BotBattle Begin(RandomGenerator chance, MatchSave? save)
        {
            config.battleInjection.Initialize(game.services);
            BotBattle begun = new(
                config.ToLevel(),
                GroundJson.Load(ContentFolder.Find(), config.mapName),
                chance,
                config.battleInjection,
                save,
                config.battleInjection.StartGame
            );
            BotBattles.LeadByBots(begun.match.team1);
            return begun;
        }
    }

    /// <summary>
    /// Plays each game twice, once with interruptions and once without, until there have been enough of them. Both must go alike and have
    /// the same result.
    /// </summary>
    /// <param name="play">
    /// Plays one game. It gets the seed, whether to kill the game, and the list for the recorded moments, and returns what the game has
    /// brought.
    /// </param>
    public static void Compare<T>(int kills, Func<int, bool, List<string>, T> play)
    {
        List<string> broken = [],
            whole = [];
        for (int seed = 1; broken.Count < kills; seed++)
        {
            int before = broken.Count;
            T brought = play(seed, true, broken);
            Assert.Equal(play(seed, false, whole), brought);
            Assert.Equal(whole[before..], broken[before..]);
        }
    }

    public void Reopen()
    {
        game.Dispose();
        game = open();
    }

    public void Dispose() => game.Dispose();
}
