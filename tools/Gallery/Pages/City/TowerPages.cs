using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Windows;
using Viruzurive.Game.Metagame.City.Tower;

namespace Viruzurive.Gallery.Pages.City;

/// <summary>Before the tower's door.</summary>
public sealed class TowerPage() : PursePage("tower")
{
    protected override void Play(Stage stage)
    {
        services.Require<ITowerStorage>().firstTower = false;
        services.Require<ITowerWelcomeController>().Activate(null);
        stage.Run(1);
    }
}

/// <summary>Between two floors; one hero has fallen.</summary>
public sealed class TowerLadderPage() : PursePage("tower-floor")
{
    protected override void Play(Stage stage)
    {
        services.Require<TowerWelcomeModel>().StartTower(useRealMoney: false);
        ITowerStorage tower = services.Require<ITowerStorage>();
        (tower.towerLevel, tower.currentLevelReward) = (3, "");
        tower.AddKilledHero("IRIAM");
        services.Require<ITowerLadderController>().Activate(null);
        stage.Run(1);
    }
}

/// <summary>The climb is over.</summary>
public sealed class TowerEndPage() : PursePage("tower-end")
{
    protected override void Play(Stage stage)
    {
        ITowerStorage tower = services.Require<ITowerStorage>();
        (tower.towerLevel, tower.isTowerFinished, tower.achievedReward) = (6, true, "{'currency':{'silver':220}}");
        services.Require<ITowerController>().TryGiveReward(null);
        stage.Run(1);
    }
}
