/*
 * Drives the town's top bar on a running game, through clicks and keys, in one long test. The
 * first half tries every way out of renaming the town (blank name, click beside the question,
 * Escape, yes) and compares the label with the stored name. The second half collects an income and
 * samples the counter while the icons fly. The steps share one game, so each begins in the state
 * that the one before left behind.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Storehouse;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.PlayerView.MainScreen;

public sealed class TopBarTests
{
    [Fact]
    public void A_town_gets_its_name_once_and_a_counter_waits_for_what_flies_to_it()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Run(.5f); // the game asks how duels went meanwhile
        CityInfoPanel bar = game.Stage.world.scenes.Find<CityInfoPanel>()!;
        Assert.All(bar.resourcePanels, static panel => Assert.True(panel.sceneObject.active)); // also of what one has never had
        IWidgetsStatusProvider widgets = game.Services.Require<IWidgetsStatusProvider>();
        game.Stage.Click(bar.cityName.transform.parent!.FindChild("Crest")!.sceneObject.rectangle.worldMiddle);
        game.Run(.5f);
        Assert.IsType<MessageDialog>(widgets.topWidget); // nobody has painted it yet
        game.Click("ui/ID_OK");
        game.Run(.5f);
        string old = bar.cityName.text,
            wished = "";
        game.Services.Require<IUserInfoStorage>().cityName = "  ";
        game.Stage.Click(bar.cityNamePencil.rectangle.worldMiddle);
        game.Stage.Type("   ");
        game.Stage.Press(Key.Enter);
        game.Run(.5f);
        // A name of nothing but blanks is dropped on Enter, so the label shows the old name again.
        Assert.Equal(old, bar.cityName.text); // without a question
        game.Stage.Click(bar.cityNamePencil.rectangle.worldMiddle);
        game.Stage.Type("Frod"); // the pencil takes the whole old name away
        game.Stage.Press(Key.Enter);
        game.Run(1);
        Assert.IsType<QuestionDialog>(widgets.topWidget);
        game.Stage.Click(new(640, 20)); // beside it
        game.Run(1.5f);
        Assert.Equal(old, bar.cityName.text);
        game.Stage.Click(bar.cityNamePencil.rectangle.worldMiddle);
        game.Stage.Type("Frod");
        game.Stage.Press(Key.Escape);
        game.Run(.5f);
        Assert.Equal(old, bar.cityName.text);
        Assert.IsNotType<QuestionDialog>(widgets.topWidget); // nobody asks whether he leaves the game

        game.Stage.Click(bar.cityNamePencil.rectangle.worldMiddle);
        game.Stage.Type("Ford");
        game.Stage.Press(Key.Enter);
        // The label shows the typed name while the question is still open, and the store has it
        // once he says yes. So it is read before the answer and compared afterwards.
        wished = bar.cityName.text;
        game.Click("ui/ID_YES");
        game.Run(.5f);
        Assert.Equal(wished, game.Services.Require<IUserInfoStorage>().cityName);
        Assert.Equal("Ford", wished);
        // The yes uses up the one renaming: neither the label nor the pencil can be used from here
        // on.
        Assert.False(bar.cityName.interactable || bar.cityNamePencil.active);
        game.Run(.5f);

        // The gold is in the purse at once, but the counter on the screen rises only when the icons arrive.
        ResourcePanel gold = bar.Find("res2")!;
        UniversalIncome income = UniversalIncome.Of("res2", 30);
        ResourceCollectionEffectConfig effects = new();
        effects.AddParameters("res2", null, new(640, 300, 0), 1);
        List<string> seen = [];
        bool ended = false;
        game.Services.Require<IResourcesCollector>().CollectResources(income, ignoreLimits: true, effects, null, _ => ended = true);
        // 60 that were there and 30 of income: the repository is ahead of the label from the first
        // moment, and input stays blocked until the flight ends.
        Assert.Equal(90, game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res2"));
        Assert.True(game.Services.Require<IInputStatusProvider>().inputBlocked);
        while (!ended)
        {
            seen.Add(gold.amount.text);
            game.Run(.03f);
        }
        // Ten steps of 3 make up the 30. The 90 is missing because the last step and the callback
        // fall into the same Run, and the loop ends before it reads the label again.
        Assert.Equal(["60", "63", "66", "69", "72", "75", "78", "81", "84", "87"], seen.Distinct());
        Assert.Equal("90", gold.amount.text);
        Assert.False(game.Services.Require<IInputStatusProvider>().inputBlocked);
    }
}
