using Viruzurive.Battle.Rules.Choices;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleView.Stats;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;

namespace Viruzurive.Tests.BattleScene;

/// <summary>What happened in a battle on screen, written down so that it can be played again without one.</summary>
internal sealed class ShownBattle
{
    private readonly LevelConfig level;
    private readonly byte[] beginning;
    private readonly RandomState chance;
    private readonly List<(Choice Choice, ulong Before)> choices = [];

    /// <param name="scene">The scene of a battle that has been built, but hasn't begun yet.</param>
    public ShownBattle(SceneManager scene, LevelConfig level)
    {
        this.level = level;
        MatchSave save = scene.match.IngameSave();
        save.context = scene.context.IngameSave();
        (beginning, chance) = (SaveFormat.Write(save), scene.match.randomGenerator.State);
        scene.steps.OnChoiceTaken += choice =>
        {
            choices.Add((choice, StateHash.Of(scene.context)));
            if (choice is Choice.EndTurn)
                CompareNumbers(scene);
        };
    }

    /// <summary>The numbers that were wrong on the screen at the end of a turn.</summary>
    public List<string> wrongNumbers { get; } = [];

    public int turns => choices.Count(taken => taken.Choice is Choice.EndTurn);

    /// <summary>Replays the battle without a screen. Before each choice it must be in the same state as the one on screen.</summary>
    public void AssertSameWithoutScreen()
    {
        GameService.Get = null;
        new GameService(BattleContent.Load(ContentFolder.Find()), new BattleGameConfig()).Start();
        CurrentBattle.SetInjection(new BotsOnly());
        try
        {
            Context context = new();
            GameService.GameControl.CreateMatch(
                context,
                level,
                GroundJson.Load(ContentFolder.Find(), level.levelName),
                SaveFormat.Read(beginning),
                new(1)
            );
            context.match.randomGenerator.State = chance;
            new BattleSteps(context).Start();
            ChoicePlayer player = new(context);
            for (int i = 0; i < choices.Count; i++)
            {
                Assert.True(
                    choices[i].Before == StateHash.Of(context),
                    $"Choice {i} [{choices[i].Choice}] finds another battle than on screen."
                );
                player.Take(choices[i].Choice, out _);
            }
            context.match.Release();
        }
        finally
        {
            CurrentBattle.SetInjection(null);
            CurrentBattle.SetMatch(null);
            GameService.Get = null;
        }
    }

    private void CompareNumbers(SceneManager scene)
    {
        foreach (Unit unit in scene.match.aliveUnits)
        {
            UnitUiStats seen = scene.uiStats.Get(unit);
            (int, int, int, int, int, int, int) shown = (seen.hp, seen.maxhp, seen.move, seen.fire, seen.air, seen.earth, seen.water),
                real = (unit.hp, unit.maxhp, unit.move, unit.fire, unit.air, unit.earth, unit.water);
            if (shown != real)
                wrongNumbers.Add(
                    $"turn {scene.context.turn}, {unit}: {shown} for {real} after {choices.Count} {string.Join(", ", choices.TakeLast(3).Select(taken => taken.Choice))}"
                );
        }
    }
}
