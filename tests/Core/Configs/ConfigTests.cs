/*
 * Covers three ways in which configuration reaches the game. The first test starts a whole game
 * over a changed GameConfig and follows the error from the dialog to the closing of the game. The
 * second parses prices. The third lets Service play the remote side and checks which of its values
 * replace the built-in ones.
 */
using Viruzurive.Common.Content;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.Ads;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Core.Configs;

public sealed class ConfigTests
{
    private const string GameConfig = "Metagame/GameConfig.json";

    /// <summary>
    /// The first case takes the colon out of the price, which leaves no border between currency and
    /// amount. The second renames a field, so the whole configuration can't be loaded.
    /// </summary>
    [Theory]
    [InlineData("\"revivePrice\": \"gold:", "\"revivePrice\": \"gold", "revivePrice is \"gold")]
    [InlineData("\"turn_time\"", "\"turntime\"", "Cannot load GameParametersConfig at Metagame/GameConfig.")]
    public void A_player_reads_what_is_wrong_with_a_configuration_before_the_game_ends(string right, string wrong, string told)
    {
        using FreshFolder folder = new(),
            root = new();
        // The text is the real file with one piece changed. If that piece no longer stands there,
        // nothing is broken and the awaited dialog never opens.
        string text = File.ReadAllText(ContentFolder.Find().PathOf(GameConfig)).Replace(right, wrong, StringComparison.Ordinal);
        using GameStage game = new(folder.path, toMenu: true, content: new ChangedContent(root.path, GameConfig, text).Folder);
        MessageDialog? dialog = null;
        // The dialog is fetched anew at each step, since it may not exist at first; null simply
        // fails the pattern and the game runs on.
        game.RunUntil(() => (dialog = game.Services.Get<MessageDialog>()) is { state: Viruzurive.Core.Windows.State.Opened });
        Assert.Contains(told, dialog!.messageText.text);
        // The game must wait for the player: closing is asked for only after the click on OK.
        Assert.False(game.Stage.machine.isCloseAsked);
        game.Click("ui/ID_OK");
        game.RunUntil(() => game.Stage.machine.isCloseAsked);
        Assert.Contains(LoggedErrors.Take(), line => line.Contains(told, StringComparison.Ordinal));
    }

    /// <summary>
    /// The second part is the amount and further parts are ignored. A missing currency, a missing
    /// or negative amount and one that is no number are refused, in a message that names the field
    /// passed to Parse.
    /// </summary>
    [Theory]
    [InlineData("gold:25", 25)]
    [InlineData("gold:25:more", 25)]
    [InlineData("gold", null)]
    [InlineData(":5", null)]
    [InlineData("gold:-5", null)]
    [InlineData("gold:many", null)]
    public void Prices_are_a_currency_and_an_amount(string text, int? amount)
    {
        if (amount is null)
            Assert.Contains("price", Assert.Throws<ContentException>(() => UniversalBill.Parse(text, "price")).Message);
        else
            Assert.Equal(amount, UniversalBill.Parse(text, "price").GetCurrencyAmount("gold"));
    }

    // The columns: where the configuration comes from, its text, the expected length of the period, and how many rewards a day the two
    // lowest tiers allow.
    [Theory]
    [InlineData(RemoteConfigOrigin.Remote, """{"periodLength":3}""", 3, 8, 4)]
    [InlineData(RemoteConfigOrigin.Cached, """{"periodLength":3}""", 7, 8, 4)]
    [InlineData(RemoteConfigOrigin.Remote, "{}", 7, 8, 4)]
    [InlineData(RemoteConfigOrigin.Remote, "no JSON", 7, 8, 4)]
    [InlineData(RemoteConfigOrigin.Remote, """{"periodLength":"three"}""", 7, 8, 4)]
    [InlineData(RemoteConfigOrigin.Remote, """{"appearanceConfig":[]}""", 7, 0, 0)]
    [InlineData(RemoteConfigOrigin.Remote, """{"appearanceConfig":[{"maxRewardsAdsPerDay":2},{"minAdsPointsAmount":5}]}""", 7, 2, 0)]
    [InlineData(null, "", 7, 8, 4)]
    public void Values_from_outside_take_the_place_of_those_they_name(
        RemoteConfigOrigin? origin,
        string json,
        int period,
        int first,
        int second
    )
    {
        using World world = new();
        // The built-in values are 7, 8 and 4. They stay if the origin is Cached, the text is no
        // JSON or a value has the wrong type. A list that is named replaces the built-in one as a
        // whole: in the case with two tiers the second leaves out its rewards and so allows 0, not
        // 4.
        AdsConfigLoader.AdsConfig config = new(
            new RemoteConfigLoader(new Service(origin, json)),
            world.resources.Load<AdsParametersConfig>("Metagame/AdsConfig")!
        );
        bool synced = false;
        config.SyncWithRemoveData(() => synced = true);
        // That is at most 6 seconds of the world's time, within which a silent service has to be
        // given up.
        for (int i = 0; i < 60 && !synced; i++)
            world.Step(.1f); // a service that stays silent is given up

        Assert.True(synced);
        // 4 and 5 points lie on either side of the border between the two lowest tiers, so each
        // call reads another tier.
        Assert.Equal(
            (period, first, second),
            (config.periodLength, config.GetFrequencyConfigFor(4).maxRewardsAdsPerDay, config.GetFrequencyConfigFor(5).maxRewardsAdsPerDay)
        );
    }

    private sealed class Service(RemoteConfigOrigin? origin, string json) : IRemoteConfigService
    {
        public event Action<RemoteConfigOrigin>? OnFetchCompleted;

        public string environmentId
        {
            set { }
        }

        public void FetchConfigs()
        {
            // The event is raised inside FetchConfigs, so whoever listens must have subscribed
            // before the call. Without an origin the service stays silent.
            if (origin is { } from)
                OnFetchCompleted?.Invoke(from);
        }

        /// <summary>
        /// Any other key gets its default back, as if the service did not know it.
        /// </summary>
        public string GetJson(string key, string defaultValue) => key == "AdsConfig" ? json : defaultValue;
    }
}
