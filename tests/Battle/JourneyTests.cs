/*
 * Checks that a battle is fully determined by its level, seed and choices. Live plays up to a
 * fixed round, recording each choice and a hash of the state after each turn. Replay feeds the
 * choices into a new Field and collects the same hashes, optionally saving and reloading after
 * every choice. The test compares the hashes after a trip through JSON, with and without resuming,
 * and with four replays running at once. Field sets up and clears the static services that each
 * battle needs.
 */
using System.Text.Json;
using Viruzurive.Battle.Rules.Choices;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Content;

namespace Viruzurive.Tests.Battle;

/// <summary>Records a whole battle of the game's own fighters, and replays it in every way that the game has.</summary>
public sealed class JourneyTests
{
    private const int Rounds = 20;

    /// <summary>
    /// Static fields are set in the order of the text, so folder must stay above content, which
    /// reads it. Both are shared by the replays on other threads, so a battle mustn't change the
    /// content.
    /// </summary>
    private static readonly ContentFolder folder = ContentFolder.Find();
    private static readonly BattleContent content = BattleContent.Load(folder);
    private static readonly LevelConfig level = new()
    {
        levelName = "meadow_ford",
        player = ["WREN", "ALDOUS", "IRIAM", "BORRAK", "RINGER", "MOREL"],
        enemy = ["VILLAGE_GUARD", "POACHER", "BONE_REAPER", "SKELETON", "ORC_HORNBLOWER", "WOLF_SHAMAN"],
    };

    [Fact]
    public async Task Replays_resumed_battles_and_battles_on_other_threads_are_the_same_battle()
    {
        WrittenBattle battle = Live(seed: 7);
        // Without both kinds of cast in the record, equal replays would say nothing about casting.
        Assert.Contains(battle.choices, choice => choice is Choice.Cast);
        Assert.Contains(battle.choices, choice => choice is Choice.CastFromBook);

        WrittenBattle read = StrictJson.Read<WrittenBattle>(JsonSerializer.SerializeToUtf8Bytes(battle, StrictJson.Options), "battle");

        Assert.Equal(battle.turns, Replay(read, resumed: false));
        Assert.Equal(battle.turns, Replay(read, resumed: true));
        // Replay has no await, so each one builds, plays and disposes its Field on a single
        // thread.
        IReadOnlyList<ulong>[] atOnce = await Task.WhenAll(
            Enumerable.Range(0, 4).Select(_ => Task.Run(() => Replay(read, resumed: false)))
        );
        Assert.All(atOnce, turns => Assert.Equal(battle.turns, turns));
    }

    /// <summary>Plays and records a battle up to the last round. The players think no further than the next blow.</summary>
    private static WrittenBattle Live(int seed)
    {
        using Field field = new(level, seed);
        Context context = field.context;
        List<Choice> choices = [];
        List<ulong> turns = [];
        while (context.winner is null && context.match.team1.round < Rounds)
        {
            // ChoicesFor is lazy: each choice is worked out only after the one before has been
            // taken, so later casts see the new state. Turning it into a list first would make
            // choices for a state that is gone. What Take returns is recorded, not the choice that
            // was asked for.
            foreach (Choice choice in ChoicesFor(context))
                choices.Add(field.player.Take(choice, out _));
            choices.Add(field.player.Take(new Choice.EndTurn(), out _));
            // The hash is taken after EndTurn, at the same point where Replay takes its own.
            turns.Add(StateHash.Of(context));
        }
        // A winner would have cut the record short of the last round. LongBattle's extra health is
        // there to prevent that.
        Assert.Null(context.winner);
        return new(level, seed, choices, turns);
    }

    /// <param name="resumed">After every choice the battle is left and taken up from its save.</param>
    private static List<ulong> Replay(WrittenBattle battle, bool resumed)
    {
        // No using here, since the variable gets a new Field after each resume; every Field is
        // disposed by hand.
        Field field = new(battle.level, battle.seed);
        List<ulong> turns = [];
        foreach (Choice choice in battle.choices)
        {
            field.player.Take(choice, out _);
            ulong before = StateHash.Of(field.context);
            if (resumed)
            {
                // The save must be made before Dispose, which releases the match.
                byte[] save = field.Save();
                field.Dispose();
                field = new(battle.level, battle.seed, SaveFormat.Read(save));
                // Compared right after loading, so a loss in the save shows at the choice where it
                // happens and not at the end of the turn.
                Assert.Equal(before, StateHash.Of(field.context));
            }
            if (choice is Choice.EndTurn)
                turns.Add(before);
        }
        field.Dispose();
        return turns;
    }

    /// <summary>
    /// Spells from the book come first, then the walk, then the unit's own spells, each aimed at
    /// the first target found. Without an active unit there is nothing to choose, and Live just
    /// ends the turn.
    /// </summary>
    private static IEnumerable<Choice> ChoicesFor(Context context)
    {
        if (context.activeUnit is not { } unit)
            yield break;
        Match match = context.match;
        foreach (Spell spell in match.team1.spellBook!.spellBookSpells)
            if (unit.team == match.team1 && match.team1.spellBook.CanUseSpell(spell) && Aims(spell, unit) is [GroundCell first, ..])
                yield return new Choice.CastFromBook(spell.id, unit.slotId, spell.inputRule.isNone ? null : first.pos);
        // The path is planned once when the loop starts, but given out as walks of one cell. A
        // resumed replay therefore also saves in the middle of a path.
        foreach (IntVector2 pos in PathToEnemy(match, unit))
            yield return new Choice.Walk([pos]);
        // Checked anew for each spell, because an earlier choice may have killed the unit or spent
        // what the spell costs.
        foreach (Spell spell in unit.spells)
            if (unit.alive && unit.CanUseSpell(spell) && Aims(spell, unit) is [GroundCell first, ..])
                yield return new Choice.Cast(spell.id, spell.inputRule.isNone ? null : first.pos);
    }

    private static IReadOnlyList<GroundCell> Aims(Spell spell, Unit unit) => spell.HasTargets(unit) ? spell.GetTargets(unit) : [];

    /// <summary>
    /// Goes greedily, one cell at a time, for at most unit.move cells, and never twice over a cell
    /// of the path. A dead end gives a shorter or empty path.
    /// </summary>
    private static List<IntVector2> PathToEnemy(Match match, Unit unit)
    {
        List<IntVector2> path = [];
        IntVector2 pos = unit.pos;
        for (int step = 0; step < unit.move; step++)
        {
            IntVector2 from = pos;
            IntVector2[] ways = [.. from.GetNeighbours().Where(way => match.ground.IsUnitPassable(way) && !path.Contains(way))];
            if (ways.Length == 0)
                break;
            // A way is measured by its nearest enemy: with enemies at squared distances 4 and 9 it
            // counts as 4. MinBy keeps the first of equal ways, so the choice is the same in each
            // run. At least one enemy must be left.
            pos = ways.MinBy(way => unit.team.opposite.units.Min(enemy => (enemy.pos - way).SqrMagnitude));
            path.Add(pos);
        }
        return path;
    }

    /// <summary>A battle with the services that it needs. They belong to the thread that plays it.</summary>
    private sealed class Field : IDisposable
    {
        public Field(LevelConfig level, int seed, MatchSave? save = null)
        {
            GameService.Get = null;
            new GameService(content, new BattleGameConfig()).Start();
            // Must be set before CreateMatch, so that the injection is there when the fighters get
            // their health.
            CurrentBattle.SetInjection(new LongBattle());
            GroundJson map = StrictJson.ReadFile<GroundJson>(folder.PathOf($"Configs/Maps/{level.levelName}.json"));
            GameService.GameControl.CreateMatch(context, level, map, save, new(seed));
            player = new(context);
            // A battle taken up from a save has already begun; starting it again would change the
            // state that was just restored.
            if (save is not null)
                return;
            GameService.GameControl.GameStartShort(context);
            new BattleSteps(context).Start();
        }

        /// <summary>
        /// Initialisers run before the constructor's body, so the context exists when CreateMatch
        /// needs it.
        /// </summary>
        public Context context { get; } = new();
        public ChoicePlayer player { get; }

        public byte[] Save()
        {
            MatchSave save = context.match.IngameSave();
            // The match and the context are saved separately, then joined, because SaveFormat
            // writes one object.
            save.context = context.IngameSave();
            return SaveFormat.Write(save);
        }

        public void Dispose()
        {
            context.match.Release();
            CurrentBattle.SetInjection(null);
            CurrentBattle.SetMatch(null);
            GameService.Get = null;
        }
    }

    /// <summary>A battle in which the fighters have enough health for all rounds, and a spell book.</summary>
    private sealed class LongBattle : IBattleInjection
    {
        int IBattleInjection.GetHpForMatch(Unit unit, int hp) => hp * 40;

        int IBattleInjection.GetSpellBookSpellLevel(string spellId) => 1;
    }
}
