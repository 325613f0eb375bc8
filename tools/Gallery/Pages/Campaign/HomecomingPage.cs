using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Hud.Results;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Gallery.Pages.Campaign;

/// <summary>The way home from a battle that was won: what the map shows first.</summary>
public class HomecomingPage : AttackPage
{
    public override string name => "homecoming";

    protected override void Go(Stage stage)
    {
        base.Go(stage);
        services.Require<IUserInfoStorage>().isRated = true; // nobody asks him over his victory
        Try(stage, "ui/ID_ATTACK");
        for (int i = 0; i < 60 && SceneManager.Context?.activeUnit is null; i++)
        {
            stage.Run(.5f, framesPerSecond: 20);
            Try(stage, "default/ID_FIGHT_WOUNDED");
            Try(stage, "boosters/ID_START");
        }
        SeeBattle(stage);
        LastBlows.StrikeInTurn(stage);
        GoHome(stage);
    }

    protected virtual void GoHome(Stage stage)
    {
        GameRunner runner = stage.world.scenes.Find<GameRunner>()!;
        for (int i = 0; i < 200 && runner.currentRegime != GameRegime.Warmode; i++)
        {
            stage.Run(.2f, framesPerSecond: 20);
            if (SceneManager.Context is { winner: not null })
                Click(stage);
        }
        RunUntil(stage, () => !runner.isLoading);
    }

    /// <summary>Lets the victory be announced, and goes on to what it has brought.</summary>
    protected static void SeeResult(Stage stage)
    {
        NotificationHelper banners = SceneManager.Running.uiManager.Notification;
        stage.RunUntil(() => banners.victory.canvasGroup.interactable, mostSeconds: 60);
        stage.Run(2, framesPerSecond: 20);
        Click(stage);
        stage.RunUntil(() => banners.victoryPopup.Get<CanvasGroup>().interactable, mostSeconds: 60);
        stage.Run(4, framesPerSecond: 20);
    }

    protected static void Click(Stage stage) => stage.Click(new Vector2(stage.world.view.width / 2f, stage.world.view.height * .02f));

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

/// <summary>What a battle for a province has brought, and what of it found no room.</summary>
public sealed class SpoilsPage : HomecomingPage
{
    public override string name => "spoils";

    protected override int silver => 1200; // more than there is room for

    protected override void GoHome(Stage stage) => SeeResult(stage);
}

/// <summary>A won chest, opened where it was won.</summary>
public sealed class WonChestPage : HomecomingPage
{
    public override string name => "won-chest";
    public override float seconds => 6;
    protected override int provinceId => 10;

    protected override void GoHome(Stage stage)
    {
        SeeResult(stage);
        foreach (IHero hero in services.Require<IHeroesRepository>().unlockedUserHeroes)
            hero.currentLevel = 25; // somebody has room for whatever is in it
        stage.Click(stage.world.scenes.FindAll<WonChest>().Single(chest => chest.chest.sceneObject.active).picture.rectangle.worldMiddle);
    }
}

/// <summary>Everything from the last blow to the map, for films. The player goes on when he has read that he has won, and when he has seen all.</summary>
public sealed class WonProvincePage : HomecomingPage
{
    private const float Reads = 1,
        Looks = 4.5f;

    public override string name => "won-province";
    public override float seconds => 0;
    protected override int provinceId => 10;

    protected override void Go(Stage stage)
    {
        IHeroesRepository heroes = services.Require<IHeroesRepository>();
        foreach (IHero learner in heroes.unlockedUserHeroes)
            (learner.experience, learner.currentLevel) = (0, 1); // otherwise they had nothing left to learn
        base.Go(stage);
    }

    protected override void GoHome(Stage stage)
    {
        IHolesConfig holes = services.Require<IConfigsRepository>().GetConfig<IHolesConfig>("")!;
        for (int i = 0; i < holes.holesTotal; i++)
            services.Require<IHolesStorage>().SetBurnt(holes.GetHoleId(i), true); // the fog has gone after earlier victories
        NotificationHelper banners = SceneManager.Running.uiManager.Notification;
        UiVictoryPopup result = banners.victoryPopup;
        result.StartRoutine(GoOn());

        IEnumerator GoOn()
        {
            while (!banners.victory.canvasGroup.interactable)
                yield return null;
            yield return Wait.Seconds(Reads);
            stage.machine.input.Post(InputRecord.KeyDown(Key.Enter));
            stage.machine.input.Post(InputRecord.KeyUp(Key.Enter));
            while (!result.Get<CanvasGroup>().interactable)
                yield return null;
            yield return Wait.Seconds(Looks);
            result.CloseRequest();
        }
    }
}
