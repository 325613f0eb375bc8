/*
 * Drives the language, settings, clearing, profile choice and old game windows through a
 * ProfileStage and checks what the player's choices lead to. Each test builds its stage on the
 * folder field, loads as much as it needs, clicks by text key, and then reads the language, the
 * reload count, the top window or a service. Answers that come through callbacks are kept in local
 * variables or lists, so a test can also show that nothing was answered too early.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Profile.Accounts;
using Viruzurive.PlayerView.Profile.Cloud;
using Viruzurive.PlayerView.Profile.Languages;
using Viruzurive.PlayerView.Profile.Loading;
using Viruzurive.PlayerView.Profile.Offline;
using Viruzurive.PlayerView.Profile.Settings;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.PlayerView.Profile;

/// <summary>Journeys through the profile's windows by clicks and keys.</summary>
public sealed class ProfileWindowsTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so each row of a theory starts
    /// with its own folder. The stage is disposed at the end of the test method, before the folder
    /// goes.
    /// </summary>
    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void At_the_first_start_each_tap_speaks_another_language(bool leavesByKey)
    {
        using ProfileStage game = new(folder);
        bool selected = false;
        new StartupLanguageSelector().SelectLanguage(game.services, () => selected = true);
        game.Click("settings/ID_ru_NAME");
        // A tap changes the language at once but does not end the choice. The callback has to wait
        // until the window is left.
        Assert.Equal(("ru", false), (game.texts.language, selected));
        game.Click("settings/ID_en_NAME");
        game.Click("settings/ID_ru_NAME");
        if (leavesByKey)
        {
            game.window.Stage.Press(Key.Escape);
            // Press does not run any frames afterwards as Click does, so the way by key has to
            // wait for the callback itself.
            game.RunUntil(() => selected);
        }
        else
            game.Click("ui/ID_OK");
        Assert.Equal(("ru", true), (game.texts.language, selected));
        Assert.Null(game.window.Manager.topWidget);
    }

    [Fact]
    public void The_settings_switch_sound_language_and_account()
    {
        using ProfileStage game = new(folder);
        game.LoadMetagame();
        SettingsView view = game.services.Require<SettingsView>();

        game.window.Stage.Click(WindowStage.Middle(view.musicButton.button));
        // The one click mutes the music and leaves the sounds at their initial 1.
        Assert.Equal((0f, 1f), (game.musicVolume, game.soundsVolume));
        Assert.False(view.comicsButton.active || view.helpButton.active);
        game.window.Stage.Click(WindowStage.Middle(view.fullScreenButton.button));
        Assert.Equal("settings/ID_ON_BUTTON", view.fullScreenButton.buttonText.key);

        game.Click("default/ID_CONNECT_SOCIAL_NETWORK_BUTTON");
        // The click only starts the connection. The test waits for the remote saves and then runs
        // a little longer, so that the view can take its button away.
        game.RunUntil(() => game.services.Require<IRemoteSaves>().activated);
        game.window.Run(.2f);
        Assert.False(view.socialNetworkItem.actionButton.sceneObject.active);

        game.Click("settings/ID_en_NAME");
        game.Click("ui/ID_OK");
        Assert.Equal(State.Opened, view.state); // back, since nothing was changed
        game.Click("settings/ID_en_NAME");
        game.Click("settings/ID_ru_NAME");
        game.Click("ui/ID_YES");
        // The count of 1 belongs to the second visit, which changed the language and was confirmed
        // with yes. It also proves that the first visit, which ended with the same language, asked
        // for no reload.
        Assert.Equal(("ru", 1), (game.texts.language, game.reloads));
    }

    [Fact]
    public void The_settings_copy_the_whole_id_and_say_when_a_page_cant_be_opened()
    {
        using ProfileStage game = new(folder);
        game.LoadMetagame();
        string id = game.services.Require<IGameServerUserIdProvider>().gameServerUserId;
        game.Click("settings/ID_USER_ID_COPY");
        Assert.Equal(id, game.window.Stage.world.clipboard.text);
        game.Click("settings/ID_PRIVACY_BUTTON");
        Assert.Equal("gdrp/ID_CANNOT_OPEN_PRIVACY_URL", Assert.IsType<MessageDialog>(game.window.Manager.topWidget).messageLocalize.key);
    }

    [Fact]
    public void Only_a_typed_word_clears_the_progress()
    {
        using ProfileStage game = new(folder);
        game.LoadMetagame();
        // Puts something into the purse, so that finding it empty at the end means that it was
        // cleared.
        game.services.Require<IPurse>().SetCurrencyAmount("gold", 5);
        game.services.Require<IClearProgressController>().Activate();
        // The first confirmation comes with an empty input field and must do nothing. The dialog
        // has to stay open for it, as the test goes on typing into it.
        game.Click("ui/ID_CONFIRM");
        Assert.Equal(0, game.reloads);
        game.window.Stage.Click(WindowStage.Middle(game.services.Require<ConfirmationDialog>().inputField));
        // The word to type is the translated text, so it depends on the current language.
        game.window.Stage.Type(game.Translate("settings/ID_CLEAR_PROGRESS_CONFIRMATION"));
        game.Click("ui/ID_CONFIRM");
        Assert.Equal(1, game.reloads);
        Assert.Empty(game.services.Require<LocalDisk>().GetData("purse"));
    }

    [Fact]
    public void No_key_picks_a_profile()
    {
        using ProfileStage game = new(folder);
        game.Load(new CommonWidgetsLoadingOperation(game.services, GameData.Common, 1));
        List<string> heard = [];
        ProfileSelector selector = new(
            new ProfilesSelectorViewLoader(new SocialComponentsLocator().profileSelectorLocation, game.services),
            new ServerUserProfileInfoParser(game),
            new Card("here"),
            game.services.Require<IConfirmationDialog>()
        );
        selector.Show("""{"city_name":"","user_id":"there","city_level":3,"gold_total":4}""", false, (selected, chosen, rejected) =>
            heard.Add($"{selected} {chosen} {rejected}")
        );
        game.window.Run(.5f);
        // Neither Escape nor a click near the corner of the screen may close the window or call
        // back, because the game can't go on without a chosen profile.
        game.window.Stage.Press(Key.Escape);
        game.window.Stage.Click(new(5, 5));
        game.window.Run(.5f);
        Assert.Equal((State.Opened, 0), (game.services.Require<ProfilesSelectorView>().state, heard.Count));

        // Taking the server's profile gives up the local one, so the typed word is asked for here
        // too. The callback then gets the chosen id before the rejected one: "there" from the
        // server's text and "here" from the Card.
        game.services.Require<ProfilesSelectorView>().serverInfo.SelectButtonClicked();
        game.window.Run(.5f);
        game.window.Stage.Type(game.Translate("settings/ID_CLEAR_PROGRESS_CONFIRMATION"));
        game.Click("ui/ID_CONFIRM");
        Assert.Equal(["True there here"], heard);
    }

    [Theory]
    [InlineData("remote_saves/ID_CONTINUE_NEW", true, 0)]
    [InlineData("remote_saves/ID_CONTINUE_OLD", false, 7)]
    public void An_old_game_goes_on_when_the_player_asks_for_it(string answer, bool startsNewGame, int level)
    {
        // Another device leaves a level 7 game in the same saves folder that the stage uses, but
        // keeps its own data elsewhere. It is closed before the stage starts, so the stage finds
        // the saves complete.
        using (Device other = new(folder["other"], folder["saves"]))
        {
            other.Play(7, 7);
            other.Connect();
            other.Flush();
        }
        using ProfileStage game = new(folder);
        bool? answered = null;
        new ContinueOldGameRequest().Perform(game.services, startNewGame => answered = startNewGame);
        game.RunUntil(() => game.window.Manager.topWidget is ContinueGameRequestView { state: State.Opened });
        game.Click(answer);
        game.RunUntil(() => answered is not null);

        Assert.Equal(startsNewGame, answered);
        game.window.Run(.1f);
        Assert.Null(game.window.Manager.topWidget);
        // The profile is loaded only after the answer, since the answer decides what there is to
        // load: a level of 0 for a new game, or 7 from the other device.
        game.Load(new OfflineClientLoadingOperation(game.services, 0));
        game.Load(new ProfileLoadingOperation(game.services, 0));
        Assert.Equal(level, game.services.Require<IHeroesStorage>().GetHeroLevel("hero"));
    }

    private sealed record Card(string userId) : IUserProfileInfo
    {
        public string cityName => "Here";
        public int cityLevel => 1;
        public int goldTotal => 2;
    }
}
