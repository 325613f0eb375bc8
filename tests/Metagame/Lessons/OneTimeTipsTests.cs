/*
 * Plays a whole game in a GameStage and counts the tutorial messages that appear on the map, in
 * the spell book and in battle. The constructor stores two lessons as learnt before the game
 * starts and then enters the war mode, so each test begins on the map. StartBattleUntilSaid brings
 * a battle to its first message of a given type, and ReadAll clicks messages away and counts them.
 * Later tips are provoked by raising the battle's status events directly.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Status;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.Lessons.InBattle;
using Viruzurive.Metagame.Lessons.Messages;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Player.Lessons;
using Viruzurive.PlayerView.SpellBook;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame.Warmode;

namespace Viruzurive.Tests.Metagame.Lessons;

/// <summary>Tests the tips with a player who had learnt the first steps before the game had any tips.</summary>
public sealed class OneTimeTipsTests : IDisposable
{
    private const string Learnt = "collection_" + TutorialStorage.STORAGE_ID;

    private readonly FreshFolder folder = new();
    private readonly GameStage game;

    public OneTimeTipsTests()
    {
        game = new(folder.path, toCity: true, before: preferences =>
        {
            foreach (string lesson in (string[])["CITYBUILDER_INTRO_INFO", "HEAL_ALL_HEROES"])
                preferences.SetInMap(Learnt, "SC_" + lesson, "1");
        });
        game.EnterWarmode();
    }

    /// <summary>
    /// The game goes first, since it was started on the folder that is removed after it.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Each_tip_comes_once_and_a_battle_goes_on_after_it()
    {
        game.Run(3);
        // Clears the messages that come with the map, so that they aren't counted among the spell
        // book's tips.
        ReadAll<TextWithImageTutorialPopup>();
        ISpellBookController book = game.Services.Require<ISpellBookController>();
        // The same window is opened twice: the first time brings one tip, the second none.
        foreach (int tips in (int[])[1, 0])
        {
            book.Show(SpellSrc.SpellType.NORMAL);
            Assert.Equal(tips, ReadAll<TextWithImageTutorialPopup>());
            book.Close();
            game.Run(1);
        }

        StartBattleUntilSaid<BigTutorPopup>();
        Assert.Equal(1, ReadAll<BigTutorPopup>());
        // Waits until a unit of the player's team is active and can be controlled, because the
        // turn is ended by hand further down.
        game.RunUntil(() => SceneManager.Context is { control: not null, activeUnit: { } unit } && unit.team == SceneManager.Match!.team1);
        BattleLogicStatusProvider battle = game.Services.Require<BattleLogicStatusProvider>();
        battle.OnSpellLuck?.Invoke();
        Assert.Equal(1, ReadAll<BigTutorPopup>());
        battle.OnSpellLuck?.Invoke();
        Assert.Equal(0, ReadAll<BigTutorPopup>());

        // The battle goes on even if the player doesn't read the tip.
        battle.OnSpellEvade?.Invoke();
        game.Run(1);
        // Kept as an object, so the comparison below is by reference: the wait ends when another
        // unit is active. The tip is still unread then, and ReadAll finds it afterwards.
        object acted = SceneManager.Context!.activeUnit!;
        SceneManager.UiGameHud!.TurnEndInstant();
        game.RunUntil(() => SceneManager.Context is { activeUnit: { } unit } && unit != acted);
        Assert.Equal(1, ReadAll<BigTutorPopup>());
    }

    [Theory]
    [InlineData(null)]
    [InlineData(Key.Enter)]
    public void A_note_stands_beside_the_token_that_it_is_about_until_it_is_answered(Key? answer)
    {
        // Both lessons are stored as completed before the battle, so they can't come up in place
        // of the note.
        foreach (string lesson in (string[])["CELL_HEALS", "TAVERN_BUILT"])
            game.Services.Require<ITutorialStorage>().SetScenarioCompleted(lesson);
        StartBattleUntilSaid<BattleUiTipPopup>();
        BattleUiTipPopup note = game.Stage.world.scenes.Find<BattleUiTipPopup>()!;
        GroundCellView cell = SceneManager
            .Match!.ground.cells.Select(SceneManager.Running.groundView.GetCellView)
            .First(view => view?.tokenRoot.name == "lesson cell")!;
        // The cell was found by the name of its token's root. The camera's picture of that token's
        // position must be exactly where the note's working area lies, without tolerance.
        Assert.EndsWith("_DOUBLE", cell.cell.token!.tokenId);
        Vector3 token = cell.tokenRoot.transform.position;
        Assert.Equal(
            SceneManager.Running.gameCamera.sceneCamera.WorldToScreen(new(token.X, token.Y)),
            new Vector2(note.workingArea.position.X, note.workingArea.position.Y)
        );

        // Null stands for a click with the mouse, any other value for that key.
        if (answer is { } key)
            game.Stage.Press(key);
        else
            game.Stage.Click(new(400, 300));
        game.Run(1);
        Assert.Equal(State.Closed, note.state);
    }

    [Theory]
    [InlineData(null)]
    [InlineData(Key.Enter)]
    [InlineData(Key.Escape)]
    public void Whoever_is_beaten_hears_of_the_note_and_then_sees_his_result(Key? answer)
    {
        game.LoseBattle();
        TextWithImageTutorialPopup said = game.Stage.world.scenes.FindAll<TextWithImageTutorialPopup>().Single();
        CanvasGroup result = SceneManager.Running.uiManager.Notification.victoryPopup.Get<CanvasGroup>();
        // The result can already be used while the message is open, and answering the message must
        // leave it so.
        Assert.Equal((State.Opened, true), (said.state, result.interactable));
        if (answer is { } key)
            game.Stage.Press(key);
        else
            game.Stage.Click(new(400, 300));
        game.Run(2);
        Assert.Equal((State.Closed, true), (said.state, result.interactable));
    }

    private void StartBattleUntilSaid<T>()
        where T : TutorialMessage
    {
        ProvinceAttack attack = new(game.Services);
        game.Runner.StartBattleRegime(attack.SetUp(attack.targets.First()));
        game.RunUntil(() => game.Stage.world.scenes.Find<T>() is { state: State.Opened }, 60);
    }

    /// <returns>The number of messages that were read.</returns>
    private int ReadAll<T>()
        where T : TutorialMessage
    {
        // Time runs before each look, so a message that follows a closed one is found in the next
        // round. The count is right as long as one click closes one message, and it is 0 if none
        // was open.
        for (int read = 0; ; read++)
        {
            game.Run(1);
            if (!game.Stage.world.scenes.FindAll<T>().Any(message => message.state == State.Opened))
                return read;
            game.Stage.Click(new(400, 300));
        }
    }
}
