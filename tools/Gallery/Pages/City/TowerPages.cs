/*
 * Shows the tower before, during and after a climb. TowerPage enters through the town's building,
 * while the other two set up the climb in ITowerStorage and call the tower's own controllers. In
 * each case the storage is written first, since the windows show what it holds.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Windows;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Tower;
using Viruzurive.Player.City;
using Viruzurive.Player.Tower;

namespace Viruzurive.Gallery.Pages.City;

/// <summary>The tower's entrance, in a town that has a tower.</summary>
public sealed class TowerPage() : TownPage(95)
{
    public override string name => "tower";

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        IGameServicesProvider services = stage.world.scenes.Find<GameRunner>()!.servicesProvider;
        services.Require<ITowerStorage>().firstTower = false;
        services.Require<ICityBuilderActionActivator>().ActivateAction(CityBuilderAction.Tower, "Tower");
        stage.Run(1);
    }
}

/// <summary>The window between two floors of the tower, after one hero has fallen.</summary>
public sealed class TowerLadderPage() : PursePage("tower-floor")
{
    protected override void Play(Stage stage)
    {
        // The climb is started before its level, reward and fallen hero are written, as a later
        // start could overwrite them.
        services.Require<TowerWelcomeModel>().StartTower(useRealMoney: false);
        ITowerStorage tower = services.Require<ITowerStorage>();
        (tower.towerLevel, tower.currentLevelReward) = (3, "");
        tower.AddKilledHero("IRIAM");
        services.Require<ITowerLadderController>().Activate(null);
        stage.Run(1);
    }
}

/// <summary>The end of a climb in the tower.</summary>
public sealed class TowerEndPage() : PursePage("tower-end")
{
    protected override void Play(Stage stage)
    {
        ITowerStorage tower = services.Require<ITowerStorage>();
        (tower.towerLevel, tower.isTowerFinished, tower.achievedReward) = (6, true, "{'currency':{'silver':220}}");
        // Relies on the storage already holding a finished climb with a reward, so no climb has to
        // be started here.
        services.Require<ITowerController>().TryGiveReward(null);
        stage.Run(1);
    }
}
