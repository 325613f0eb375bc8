using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start;

namespace Viruzurive.Gallery.Pages.Campaign;

/// <summary>The way home from a battle that was won: what the map shows first.</summary>
public class HomecomingPage : AttackPage
{
    public override string name => "homecoming";

    /// <summary>Whether the page stays with the result of the battle.</summary>
    protected virtual bool staysWithResult => false;

    protected override void Go(Stage stage)
    {
        base.Go(stage);
        Try(stage, "ui/ID_ATTACK");
        for (int i = 0; i < 60 && SceneManager.Context?.activeUnit is null; i++)
        {
            stage.Run(.5f, framesPerSecond: 20);
            Try(stage, "default/ID_FIGHT_WOUNDED");
            Try(stage, "boosters/ID_START");
        }
        SeeBattle(stage);
        new WinSequence(SceneManager.Match!.team1).Start();
        if (staysWithResult)
        {
            stage.Run(5, framesPerSecond: 20);
            stage.Click(new Vector2(stage.world.view.width / 2f, stage.world.view.height * .1f));
            return;
        }
        GameRunner runner = stage.world.scenes.Find<GameRunner>()!;
        for (int i = 0; i < 200 && runner.currentRegime != GameRegime.Warmode; i++)
        {
            stage.Run(.2f, framesPerSecond: 20);
            if (SceneManager.Context is not null)
                stage.Click(new Vector2(stage.world.view.width / 2f, stage.world.view.height * .1f));
        }
        RunUntil(stage, () => !runner.isLoading);
    }

    private static void Try(Stage stage, string key)
    {
        try
        {
            stage.Click(key);
        }
        catch (Exception none) when (none is InvalidOperationException or ArgumentException)
        {
            Console.Error.WriteLine($"not there: {key}");
        }
    }
}

/// <summary>What a battle for a province has brought.</summary>
public sealed class SpoilsPage : HomecomingPage
{
    public override string name => "spoils";
    protected override bool staysWithResult => true;
}
