/*
 * Plays one campaign battle from the city's menu to victory and back to war mode, and saves
 * numbered pictures on the way. It asserts nothing: the pictures are there to be looked at, and
 * the waits between them keep the stations in order.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Game.BattleScene;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Game.Metagame.Warmode;

public sealed class ScratchTests
{
    [Fact]
    public void Look()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Run(2);
        Save("1-menu");
        game.Click("ui/main_menu_campaign");
        game.Run(1);
        Save("2-list");
        game.Click("ui/ID_ATTACK");
        game.Run(.2f);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Battle, isLoading: false });
        game.Run(1); Save("3-battle");
        game.RunUntil(() => SceneManager.Context is { activeUnit: not null, control: not null }, 60);
        game.Run(3); Save("4-battle");
        SceneContext context = SceneManager.Context!;
        Unit[] enemies = [.. context.match.team2.units];
        // Makes the first of the player's units go into the result with 20 points less than it
        // had.
        context.match.team1.units[0].hp -= 20;
        foreach (Unit enemy in enemies)
        {
            enemy.hp = 0;
            StepRecord record = StepRecorder.Record(context.match, () => GameService.GameControl.RegisterDeath(context, enemy, context.match.team1.units[0]));
            SceneManager.Running.playback.Start(record);
        }
        GameService.DoSave();
        game.Run(3);
        Save("5-won");
        game.RunUntil(() => context.match.winProcessed, 60);
        // Takes sixteen pictures half a second apart, about eight seconds of the result. The click
        // comes after the seventh, some 3.5 seconds in, so there are pictures from before and
        // after it.
        for (int i = 0; i < 16; i++) { game.Run(.5f); Save("6-result" + i); if (i == 6) game.Stage.Click(new System.Numerics.Vector2(640, 300)); }
        game.Stage.Click(new System.Numerics.Vector2(640, 300));
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false }, 60);
        game.Run(2);
        Save("7-back");

        // Runs one more step first, so that the picture is taken after the latest click or change
        // has had a step to work.
        void Save(string name) { game.Stage.Step(); game.Stage.Save($"/tmp/bridge/{name}.png"); }
    }
}
