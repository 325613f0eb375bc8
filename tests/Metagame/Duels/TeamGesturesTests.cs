/*
 * Drives the duel lobby with simulated drags and double clicks and checks after each gesture which
 * heroes stand in the attack team and which in the defenders' team. The constructor starts a game
 * from prepared preferences and leaves the lobby open, with its teams view in a field that the
 * tests read. Pull and Click make one gesture and hand the two expected teams to Expect, which
 * compares the portraits, the rules and the storage. Teams are written as hero names joined by
 * semicolons, and each gesture in a test starts from what the one before it left behind.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.Duels.Lobby;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Health;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Duels.Teams;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Heroes.Portraits;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Duels;

/// <summary>
/// Whatever a player does to his two teams, no hero is lost on the way: the window, the rules and what is stored say the same after every
/// gesture.
/// </summary>
public sealed class TeamGesturesTests : IDisposable
{
    /// <summary>
    /// World units to either side of the row's border: one drop lies this far outside it, the next
    /// this far inside.
    /// </summary>
    private const float Hair = 2;

    private readonly FreshFolder folder = new();
    private readonly GameStage game;
    private readonly PvpTeamsView view;

    public TeamGesturesTests()
    {
        // The preferences are filled before the game starts, so it loads with these heroes at
        // level 20, with WREN_ON_LEAVE, and with the lessons already learnt.
        game = new(folder.path, toCity: true, before: static preferences =>
        {
            foreach (string hero in (string[])["WREN", "ALDOUS", "SIGRUN", "ZAFIRA", "ORLEN"])
                preferences.SetInMap("collection_heroes", hero + "_LVL", "20");
            preferences.SetInMap("collection_heroes", "WREN_ON_LEAVE_U", "1");
            TutorialStorage.LearnAll(preferences);
        });
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Services.Require<IPvpModeLobby>().Show();
        game.RunUntil(() =>
            game.Services.Require<UIManager>() is IWidgetsStatusProvider { topWidget: PvpModeLobbyView { state: State.Opened } }
        );
        view = game.Stage.world.scenes.Find<PvpTeamsView>()!;
        game.RunUntil(() => game.Stage.world.pointers.ClickedAt(Middle(Hero("WREN"))) is not null); // just opened, it takes no press yet
    }

    private Vector2 AttackRow => view.attackTeamPlace.worldMiddle;
    private Vector2 Gate => view.defendersTeamPlace.worldMiddle;

    [Fact]
    public void No_gesture_loses_a_hero()
    {
        Pull(Hero("WREN"), AttackRow, "WREN", "");
        // Where the middle of a portrait is when its side just meets the row: the row's right end
        // plus half a portrait. With a row ending at 500 and a portrait 100 wide that is 550, so a
        // drop at 552 misses by 2 and one at 548 overlaps by 2.
        float edge = CornersOf(view.attackTeamPlace).Upper.X + CornersOf(view.avatarPlacement.sceneObject.rectangle).Size.X / 2;
        Pull(Hero("ALDOUS"), new(edge + Hair, AttackRow.Y), "WREN", ""); // beside the row
        Pull(Hero("ALDOUS"), new(edge - Hair, AttackRow.Y), "WREN;ALDOUS", ""); // he just touches it

        // A hero leaves his team once he is dragged further than a quarter of his portrait's size.
        // The two pulls lie just under and just over that, at 96 and 104 per cent; the scale turns
        // the size into world units.
        float quarter = view.attackTeam[0].size * view.attackTeam[0].transform.lossyScale.X / 4;
        Pull(view.attackTeam[0], Middle(view.attackTeam[0]) + new Vector2(quarter * .96f, 0), "WREN;ALDOUS", "");
        Pull(view.attackTeam[0], Middle(view.attackTeam[0]) + new Vector2(quarter * 1.04f, 0), "ALDOUS", "");

        // While ZAFIRA's portrait is still on its way back, the next two gestures must do nothing,
        // or SIGRUN or ORLEN would show up in the row.
        game.Stage.Drag(Middle(Hero("ZAFIRA")), new(20, 20)); // he flies back, and meanwhile
        DoubleClick(Hero("SIGRUN"));
        game.Stage.Drag(Middle(Hero("ORLEN")), AttackRow);
        Expect("ALDOUS", "");

        Pull(Hero("ALDOUS"), Gate, "ALDOUS", "ALDOUS"); // in both
        // He has a place in this row already, so dropping him there again must neither double nor
        // move him.
        Pull(Hero("ALDOUS"), AttackRow, "ALDOUS", "ALDOUS");
        Click(Hero("WREN_ON_LEAVE"), "WREN_ON_LEAVE;ALDOUS", "ALDOUS"); // the first free place
        Click(Hero("WREN"), "WREN_ON_LEAVE;ALDOUS", "ALDOUS"); // it is his coat that stands there
        Pull(Hero("WREN"), Gate, "WREN_ON_LEAVE;ALDOUS", "ALDOUS;WREN");
        Pull(Hero("SIGRUN"), AttackRow, "WREN_ON_LEAVE;ALDOUS;SIGRUN", "ALDOUS;WREN");
        Pull(Hero("ORLEN"), AttackRow, "WREN_ON_LEAVE;ALDOUS;SIGRUN", "ALDOUS;WREN"); // full
        // Place 1 is still ALDOUS's: he kept it when WREN was pulled out of place 0, and
        // WREN_ON_LEAVE then filled the gap before him.
        Click(view.attackTeam[1], "WREN_ON_LEAVE;SIGRUN", "ALDOUS;WREN");

        // Closing the lobby and opening it again must show the same two teams.
        game.Stage.Press(Key.Escape);
        game.Run(1);
        game.Services.Require<IPvpModeLobby>().Show();
        Expect("WREN_ON_LEAVE;SIGRUN", "ALDOUS;WREN");
    }

    /// <summary>Nobody takes a place whom the player hasn't put there, also not in a team that he has left empty.</summary>
    [Fact]
    public void The_team_stays_as_the_player_left_it()
    {
        IWarmodeStorage campaign = game.Services.Require<IWarmodeStorage>();
        // The campaign's attack team gets a hero, so that a duel team left empty would betray
        // itself if it were filled from there.
        campaign.SetAttackTeamHero("ORLEN", 0);
        Pull(Hero("WREN"), AttackRow, "WREN", "");
        Click(view.attackTeam[0], "", "");
        game.Stage.Press(Key.Escape);
        game.Run(1);
        game.Services.Require<IPvpModeLobby>().Show();
        Expect("", "");
    }

    /// <summary>The offer comes before anybody looks for a place, so the team's own heroes can be healed in the same way.</summary>
    [Theory]
    [InlineData("ALDOUS")]
    [InlineData("ORLEN")]
    public void Whoever_is_hurt_is_offered_healing_whether_or_not_there_is_room(string hurt)
    {
        // Three heroes fill the attack team, so ALDOUS is tested as one of its members and ORLEN
        // as one for whom no place is left.
        foreach (string hero in (string[])["WREN", "ALDOUS", "SIGRUN"])
            DoubleClick(Hero(hero));
        Expect("WREN;ALDOUS;SIGRUN", "");
        game.Services.Require<IPvpModeStorage>().startTutorialCompleted = true; // nobody is hurt before his first duel
        new PvpHeroesHealthStorage(
            game.Services.Require<IClock>(),
            game.Services.Require<IHeroesRepository>(),
            game.Services.Require<IWarmodeStorage>()
        ).SetHeroHealth(hurt, 5);
        DoubleClick(Hero(hurt));
        // It is enough that something other than the lobby comes to the top; while the lobby stays
        // there, the wait goes on until its limit and the test fails.
        game.RunUntil(() => game.Services.Require<UIManager>() is IWidgetsStatusProvider { topWidget: not PvpModeLobbyView }, 2);
    }

    [Fact]
    public void The_shieldmaid_and_her_coat_stand_before_all_others()
    {
        IPvpHeroInfo[] heroes = [.. game.Services.Require<IPvpModeModel>().lobbyInfo.userHeroes];
        // Both are put at the end of the list, so they can only come first if the view sorts them
        // there; the hero who was first before must follow right after them.
        game.Stage.world.scenes.Find<PvpModeLobbyView>()!
            .FillWith(new PvpModeModel.LobbyInfo([.. heroes, Add("S_SHIELDMAID"), Add("HER_COAT")], [], []), []);
        Assert.Equal(["S_SHIELDMAID", "HER_COAT", heroes[0].id], view.userHeroesScroll.content.children.Take(3).Select(NameOf));

        // Both get S_SHIELDMAID as second argument, which ties the coat to her, and borrow the
        // rest from the first real hero.
        IPvpHeroInfo Add(string id) =>
            new PvpHeroesRepository.PvpHeroInfo(id, "S_SHIELDMAID", heroes[0].avatar, true, heroes[0].nameId, heroes[0].level);

        static string NameOf(Transform portrait) => portrait.sceneObject.name;
    }

    public void Dispose()
    {
        // The game goes first, since it works on the files in the folder.
        game.Dispose();
        folder.Dispose();
    }

    private void Pull(UserHeroAvatar portrait, Vector2 to, string attack, string gate)
    {
        game.Stage.Drag(Middle(portrait), to);
        Expect(attack, gate);
    }

    private void Click(UserHeroAvatar portrait, string attack, string gate)
    {
        DoubleClick(portrait);
        Expect(attack, gate);
    }

    private void DoubleClick(UserHeroAvatar portrait)
    {
        game.Stage.Click(Middle(portrait));
        game.Stage.Click(Middle(portrait));
    }

    /// <summary>
    /// Lets the gesture play out, then holds three accounts of the teams against the same text: the
    /// portraits in the window, the teams in the rules and the strings in the storage. A hero lost
    /// or doubled in just one of them fails the test.
    /// </summary>
    private void Expect(string attack, string gate)
    {
        game.Run(1);
        // A gesture may bring up a message, and more than one can follow; each is confirmed before
        // anything is compared.
        while (game.Services.Require<UIManager>() is IWidgetsStatusProvider { topWidget: MessageDialog })
        {
            game.Stage.Press(Key.Enter);
            game.Run(1);
        }
        IPvpModeTeams teams = game.Services.Require<IPvpModeTeams>();
        IPvpModeStorage storage = game.Services.Require<IPvpModeStorage>();
        string expected = $"{attack} | {gate}";
        Assert.Equal(expected, $"{Seen(view.attackTeam)} | {Seen(view.defendersTeam)}");
        Assert.Equal(expected, $"{string.Join(';', teams.attackTeam)} | {string.Join(';', teams.defendersTeam)}");
        // The stored text can carry &WREN behind a name, which neither the window nor the rules
        // show, so it is cut out before comparing.
        Assert.Equal(expected, $"{storage.attackTeam} | {storage.defendTeam}".Replace("&WREN", "", StringComparison.Ordinal));
        // No hero's portrait is left hanging under the pointer.
        Assert.True(view.avatarPlacement.empty);
        // Each portrait in the list must be fully opaque again, whatever the drag did to it.
        Assert.All(game.Stage.world.scenes.FindAll<PvpHeroAvatar>(), static hero => Assert.Equal(1, hero.portrait.heroAvatar.alpha));
    }

    /// <summary>
    /// Empty places are skipped, so a gap in the row doesn't show: ALDOUS alone in place 1 reads
    /// the same as ALDOUS in place 0.
    /// </summary>
    private static string Seen(UserHeroAvatar[] team) =>
        string.Join(';', team.Where(static place => !place.empty).Select(static place => place.sceneObject.name));

    /// <summary>
    /// Searched anew at each call by the object's name; an unknown name throws instead of giving
    /// null.
    /// </summary>
    private UserHeroAvatar Hero(string id) =>
        game.Stage.world.scenes.FindAll<PvpHeroAvatar>().First(hero => hero.sceneObject.name == id).portrait;

    private static Vector2 Middle(UserHeroAvatar portrait) => portrait.sceneObject.rectangle.worldMiddle;

    private static Rectangle CornersOf(RectTransform place)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        place.GetWorldCorners(corners);
        return Rectangle.Between(corners[0], corners[2]);
    }
}
