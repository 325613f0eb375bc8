/*
 * Builds a player's state through the game's own services, enters the campaign's map and opens a
 * window there. Play is sealed and fixes the order: heroes, money and provinces first, then the
 * map, then Open and at last Go. Subclasses vary the player with provinceId, silver and heroes,
 * and the final picture with Go. An override of Go that calls the base gets a team with a
 * mercenary chosen; one that doesn't starts from the team as the window opened it.
 */
using Viruzurive.BattleScene;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.BattleSetup.Boosters;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Metagame.Warmode.Mercenaries;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Gallery.Pages.Campaign;

/// <summary>The window before a battle, opened from the campaign's map. The player has some heroes, some wounds and some money.</summary>
public class AttackPage : GamePage
{
    public override string name => "attack";

    protected virtual int provinceId => 6;

    /// <summary>
    /// Go looks up WREN and ALDOUS by name, and AttackPullPage looks up SIGRUN. First throws when
    /// the window shows no hero of that name, so keep them in the list.
    /// </summary>
    protected virtual (string Hero, int Level)[] heroes =>
        [("WREN", 12), ("MOREL", 9), ("ZAFIRA", 8), ("ALDOUS", 11), ("VELL", 6), ("SIGRUN", 7)];

    protected virtual int silver => 900;

    protected sealed override void Play(Stage stage)
    {
        IHeroesUnlocker unlocker = services.Require<IHeroesUnlocker>();
        foreach ((string hero, int level) in heroes)
            unlocker.Unlock(hero, level);
        services
            .Require<IRewardBuilder>()
            .BuildFrom([$"{{'currency':{{'silver':{silver},'gold':50}}}}"])
            .Apply(new RewardApplyWithoutEffectsParametersConfig(), ignoreLimits: true, null, null);
        IWarmodeStorage storage = services.Require<IWarmodeStorage>();
        // Conquers the ids below provinceId and leaves the one to be attacked alone: with 6,
        // provinces 0 to 5 become the player's.
        for (int id = 0; id < provinceId; id++)
        {
            storage.SetProvinceBelongToUser(id, true);
            storage.SetProvinceWasConquestByUser(id);
        }
        WarmodePage.OpenLand(2);
        storage.warmodeWorldWatched = true;
        storage.SetHeroHealth("MOREL", 40);
        storage.SetHeroHealth("VELL", 0);
        WarmodePage.Enter(stage, GameRegime.Warmode);
        // Waits until the map is quiet, and closes all windows that open by themselves.
        for (int quiet = 0, waited = 0; quiet < 5 && waited < 100; waited++)
        {
            stage.Run(.2f, framesPerSecond: 20);
            bool isMap = UIManager.main is IWidgetsStatusProvider { topWidget: IMetagameView };
            if (!isMap)
                stage.Press(Key.Escape);
            // Counts quiet rounds in a row; another view on top or blocked input starts it again
            // from 0. Five rounds of 0.2 seconds make a full second of calm, and after 100 rounds,
            // about 20 seconds, the page goes on even if the map never came to rest.
            quiet = isMap && !services.Require<IInputStatusProvider>().inputBlocked ? quiet + 1 : 0;
        }
        Open(stage);
        Go(stage);
    }

    protected virtual void Open(Stage stage)
    {
        Attack();
        stage.Run(1);
    }

    protected void Attack()
    {
        IAttackController controller = services.Require<IAttackController>();
        controller.SetVictimProvince(
            new VictimProvince(
                services.Require<IProvincesProvider>().GetProvinceBy(provinceId)!,
                new ProvinceInfoBuilder(services.Require<ICurrencyRepository>(), services.Require<IInterpreter>()),
                ownerChanged: null
            )
        );
        controller.Activate(cancelledCallback: null);
    }

    protected virtual void Go(Stage stage)
    {
        UserTeamView team = stage.world.scenes.FindAll<UserTeamView>().Single();
        DoubleClick(PlaceOf("WREN"));
        stage.Drag(PlaceOf("ALDOUS"), team.attackTeam[2].sceneObject.rectangle.worldMiddle);
        stage.Run(.4f);
        DoubleClick(team.mercenariesItem!.sceneObject.rectangle.worldMiddle);
        stage.Run(.6f);
        stage.Click("default/ID_MERCENARIES_TAKE");
        stage.Run(.6f);

        // Finds the place anew at each call, so a hero who has moved in the list after an earlier
        // step is still hit.
        Vector2 PlaceOf(string hero) =>
            team.userHeroes.children.First(child => child.sceneObject.name == hero).sceneObject.rectangle.worldMiddle;

        void DoubleClick(Vector2 place)
        {
            stage.Click(place);
            stage.Click(place);
        }
    }
}

/// <summary>The last province of a land, for a player with many heroes and a full store: as much as the window ever holds.</summary>
public sealed class AttackLastPage : AttackPage
{
    public override string name => "attack-last";

    protected override int provinceId => 13;

    protected override int silver => 1400;

    /// <summary>
    /// Keeps the base heroes, since Go still needs WREN and ALDOUS, and adds six more at level 10,
    /// which makes twelve.
    /// </summary>
    protected override (string Hero, int Level)[] heroes =>
        [.. base.heroes, .. ((string[])["GRUSHA", "ORLEN", "FATHOM", "CORVIN", "BORRAK", "ANKHAR"]).Select(static id => (id, 10))];
}

/// <summary>The card of a hero who fights, with what the others change for him.</summary>
public sealed class BattleCardPage : AttackPage
{
    public override string name => "battle-card";

    protected override void Go(Stage stage)
    {
        base.Go(stage);
        stage.Click("ui/ID_ATTACK");
        SeeBattle(stage);
        stage.Run(3);
        // Both the current injection and the match must exist by now, hence the battle is entered
        // and run for 3 seconds first. Index 1 is the second unit of team1.
        BattleInjection.current!.ShowHeroInfo(SceneManager.Match!.team1.units[1], Alignment.Center);
        stage.Run(1);
    }
}

/// <summary>The choice of the team while a hero is dragged into it.</summary>
public sealed class AttackPullPage : AttackPage
{
    public override string name => "attack-pull";

    protected override void Go(Stage stage)
    {
        UserTeamView team = stage.world.scenes.FindAll<UserTeamView>().Single();
        Vector2 from = team.userHeroes.children.First(child => child.sceneObject.name == "SIGRUN").sceneObject.rectangle.worldMiddle,
            to = team.attackTeam[1].sceneObject.rectangle.worldMiddle;
        stage.machine.input.Post(InputRecord.Move(from));
        stage.machine.input.Post(InputRecord.Press(from));
        // Moves the pointer in nine steps with a frame after each, up to 0.63 of the way (9 times
        // 0.07). No release is posted, so the hero is still held when the page is shown.
        for (int i = 1; i < 10; i++)
        {
            stage.machine.input.Post(InputRecord.Move(Vector2.Lerp(from, to, i * .07f)));
            stage.Step();
        }
    }
}

/// <summary>The choice of a team with a wounded hero.</summary>
public sealed class HealTeamPage : AttackPage
{
    public override string name => "heal-team";

    protected override void Go(Stage stage)
    {
        // These are the two heroes whose health Play has set, MOREL to 40 and VELL to 0, so change
        // both places together.
        services
            .Require<IDamagedHeroesHealer>(SubsystemIdentity.WARMODE_TEAM_HEALER)
            .HealHeroes([.. ((string[])["MOREL", "VELL"]).Select(id => services.Require<IHeroesRepository>().GetHeroBy(id)!)], null);
        stage.Run(1);
    }
}

/// <summary>
/// Asks the provider for a mercenary without the base steps that fill the team, and its callback
/// drops whatever is chosen. With provinceId 7, provinces 0 to 6 are already the player's.
/// </summary>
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
