using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Core.Lessons;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.Metagame.BattleSetup.Preparation;
using Viruzurive.Game.Metagame.City;
using Viruzurive.Game.Metagame.City.Houses;
using Viruzurive.Game.Metagame.City.Screen;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Heroes.Portraits;
using Viruzurive.Game.Metagame.Tutorial;
using Viruzurive.Game.Metagame.Tutorial.Messages;
using Viruzurive.Game.Metagame.Warmode;
using Viruzurive.Game.Metagame.Warmode.Attack;
using Viruzurive.Game.Metagame.Warmode.Fog;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Game.Metagame.Tutorial;

/// <summary>A new mayor does what he is told, click by click.</summary>
public sealed class GuidedPartTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly GameStage game;

    public GuidedPartTests()
    {
        game = new(folder.path, toCity: true, before: static preferences => preferences.SetInMap("collection_" + TutorialStorage.STORAGE_ID, "SC_FIRST_BATTLE", "1"));
        Wait(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false } && game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
    }

    private ITutorialStorage lessons => game.Services.Require<ITutorialStorage>();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void The_first_steps_lead_from_the_welcome_to_the_healed_heroes()
    {
        Read();
        Click("Conquest");
        EnterMap();
        game.Stage.Click(new Vector2(262, 145));
        game.Run(1.2f);
        game.Stage.Click(new Vector2(1078, 686));   // he thinks better of it, and looks at the other neighbour
        game.Run(1);
        game.Stage.Click(new Vector2(405, 228));
        game.Run(1.2f);
        game.Stage.Click(new Vector2(1078, 686));
        game.Run(1);
        game.Stage.Click(new Vector2(262, 145));
        game.Run(1.2f);
        UserTeamView team = game.Stage.world.scenes.FindAll<UserTeamView>().Single();
        foreach (string hero in game.Services.Require<IHeroesRepository>().unlockedUserHeroes.Select(hero => hero.id).ToArray())
        {
            if (team.attackTeam.All(place => !place.empty)) break;
            game.Stage.Drag(MiddleOf(team.userHeroes.children.First(child => child.sceneObject.name == hero).sceneObject), MiddleOf(team.attackTeam.First(place => place.empty).sceneObject));
            game.Run(1);
        }
        game.Run(1.2f);
        game.Stage.world.scenes.FindAll<AttackView>().Single().OnPlayButtonClicked();
        Win();
        game.Run(1.2f);
        string wounded = game.Services.Require<IHeroesRepository>().unlockedUserHeroes.First().id;
        game.Services.Require<IWarmodeStorage>().SetHeroHealth(wounded, 3);
        for (int i = 0; i < 6 && Popup() is null; i++)
        {
            game.Stage.Click(new Vector2(360, 400));
            game.Run(1);
            game.Stage.Click(new Vector2(640, 105));
            game.Run(3);
        }
        game.Run(1.2f);
        ClickObject(game.Stage.world.scenes.FindWithTag("CityMarker"));
        Wait(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Run(1.2f);
        Click("Build");
        game.Run(1.2f);
        Click("Heal");
        game.Run(1.2f);
        ClickHouse();
        game.Run(1.2f);
        ClickObject(game.Stage.world.scenes.FindAll<SpeedUpButton>().First().sceneObject.Find<Button>()!.sceneObject);
        game.Run(1.2f);
        game.Run(4);
        game.Run(1.2f);
        ClickHouse();
        game.Run(1.2f);
        game.Stage.Click(new Vector2(970, 504));
        game.Run(1.2f);
        Read();
        Read();
        game.Run(1.2f);
        Assert.True(lessons.mainTutorialCompleted);
    }

    [Fact]
    public void Who_skips_them_has_done_with_them()
    {
        Read();
        game.Click("tutorial/ID_SKIP");
        game.Click("ui/ID_YES");
        game.Run(1);
        game.Run(1.2f);
        Assert.True(lessons.mainTutorialCompleted);
        Assert.Null(Popup());
    }

    private void EnterMap()
    {
        Wait(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });
        for (int i = 0; i < 14 && Popup() is not TutorialTipPopup; i++)
        {
            game.Run(1);
            game.Stage.Click(i % 2 == 0 ? new Vector2(640, 190) : new Vector2(300, 410));
        }
        game.Run(1.2f);
    }

    private void Win()
    {
        Wait(() => SceneManager.Context?.control is not null && game.Runner.currentRegime == GameRegime.Battle);
        SceneContext context = SceneManager.Context!;
        game.Run(3);
        foreach (Unit unit in context.match.team2.units.ToArray())
        {
            unit.hp = 0;
            SceneManager.Running.playback.Start(StepRecorder.Record(context.match, () => GameService.GameControl.RegisterDeath(context, unit, killer: null)));
        }
        SceneManager.Running.uiGameHud.TurnEndInstant();
        Wait(() => context.match.winProcessed);
        game.Run(4);
        game.Run(1.2f);
        for (int i = 0; i < 20 && game.Runner is not { currentRegime: GameRegime.Warmode, isLoading: false }; i++)
        {
            if (SceneManager.Match is not null) game.Stage.Press(Key.Enter);
            game.Run(1.2f);
        }
        game.Run(2);
    }

    private void Read()
    {
        Wait(() => Popup() is TextWithImageTutorialPopup);
        game.Run(1.2f);
        game.Stage.Click(new Vector2(400, 300));
        game.Run(1);
    }

    private TutorialMessage? Popup() => game.Stage.world.scenes.FindAll<TutorialMessage>().FirstOrDefault(message => message.state == State.Opened);
    private void Click(string name) => ClickObject(game.Stage.world.scenes.FindAll<Button>().First(button => button.sceneObject.name == name).sceneObject);
    private void ClickObject(SceneObject? what)
    {
        game.Stage.Click(MiddleOf(what!));
        game.Run(1);
    }

    private void ClickHouse()
    {
        Vector3 foot = ((CityBuildingView)game.Services.Require<ICityBuildingView>("Heal")).transform.position;
        game.Stage.Click(Camera.Main(game.Stage.world)!.WorldToScreen(new Vector2(foot.X, foot.Y + .6f)));
        game.Run(1);
    }

    private static Vector2 MiddleOf(SceneObject what) => what.rectangle.worldMiddle;
    private void Wait(Func<bool> isTrue) => game.RunUntil(isTrue, 40);
}
