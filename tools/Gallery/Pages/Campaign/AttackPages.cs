using Viruzurive.Core.Device;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Metagame.BattleSetup.Boosters;
using Viruzurive.Game.Metagame.BattleSetup.Preparation;
using Viruzurive.Game.Metagame.Economy;
using Viruzurive.Game.Metagame.Economy.Rewards;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Skirmish;
using Viruzurive.Game.Metagame.Warmode;
using Viruzurive.Game.Metagame.Warmode.Attack;
using Viruzurive.Game.Metagame.Warmode.Mercenaries;
using Viruzurive.Game.Metagame.Warmode.Provinces;

namespace Viruzurive.Gallery.Pages.Campaign;

/// <summary>On the way into a battle, in war mode itself. The player has some heroes, some wounds and some money.</summary>
public class AttackPage : GamePage
{
    public override string name => "attack";

    protected virtual int provinceId => 6;

    protected static IGameServicesProvider services => GameFlow.Instance!.lasting;

    protected sealed override void Play(Stage stage)
    {
        IHeroesUnlocker unlocker = services.Require<IHeroesUnlocker>();
        foreach ((string hero, int level) in ((string, int)[])[("WREN", 12), ("MOREL", 9), ("ZAFIRA", 8), ("ALDOUS", 11), ("VELL", 6), ("SIGRUN", 7)]) unlocker.Unlock(hero, level);
        services.Require<IRewardBuilder>().BuildFrom(["{'currency':{'silver':900,'gold':50}}"]).Apply(new RewardApplyWithoutEffectsParametersConfig(), ignoreLimits: true, null, null);
        IWarmodeStorage storage = services.Require<IWarmodeStorage>();
        for (int id = 0; id < provinceId; id++)
        {
            storage.SetProvinceBelongToUser(id, true);
            storage.SetProvinceWasConquestByUser(id);
        }
        storage.warmodeWorldWatched = true;
        storage.SetHeroHealth("MOREL", 40);
        storage.SetHeroHealth("VELL", 0);
        services.Require<IWarmodeRegimeStarter>().StartWarmodeRegime();
        RunUntil(stage, () => services.Get<IAttackController>() is not null);
        RunUntil(stage, () => !IsLoading(stage));
        stage.Run(1);
        IAttackController controller = services.Require<IAttackController>();
        controller.SetVictimProvince(new VictimProvince(services.Require<IProvincesProvider>().GetProvinceBy(provinceId)!, new ProvinceInfoBuilder(services.Require<ICurrencyRepository>(), services.Require<IInterpreter>()), ownerChanged: null));
        controller.Activate(cancelledCallback: null);
        stage.Run(1);
        Go(stage);
    }

    protected virtual void Go(Stage stage)
    {
        UserTeamView team = stage.world.scenes.FindAll<UserTeamView>().Single();
        stage.Click(PlaceOf("WREN"));
        stage.Drag(PlaceOf("ALDOUS"), team.attackTeam[2].sceneObject.rectangle.worldMiddle);
        stage.Run(.4f);

        Vector2 PlaceOf(string hero) => team.userHeroes.children.First(child => child.sceneObject.name == hero).sceneObject.rectangle.worldMiddle;
    }

    private static bool IsLoading(Stage stage) => stage.world.scenes.Find<Game.Start.GameRunner>()!.isLoading;
}

/// <summary>Somebody in the team is wounded.</summary>
public sealed class HealTeamPage : AttackPage
{
    public override string name => "heal-team";

    protected override void Go(Stage stage)
    {
        services.Require<IDamagedHeroesHealer>(SubsystemIdentity.WARMODE_TEAM_HEALER)
            .HealHeroes([.. ((string[])["MOREL", "VELL"]).Select(id => services.Require<IHeroesRepository>().GetHeroBy(id)!)], null);
        stage.Run(1);
    }
}

public sealed class MercenariesPage : AttackPage
{
    public override string name => "mercenaries";

    protected override int provinceId => 7;

    protected override void Go(Stage stage)
    {
        services.Require<IMercenariesProvider>().SelectMercenary(static _ => { });
        stage.Run(1);
    }
}

public sealed class BoostersPage : AttackPage
{
    public override string name => "boosters";

    protected override void Go(Stage stage)
    {
        IBoostersController boosters = services.Require<IBoostersController>();
        services.Require<IBoostersModel>().OnBoostersShown();
        boosters.Activate();
        stage.Run(1);
    }
}
