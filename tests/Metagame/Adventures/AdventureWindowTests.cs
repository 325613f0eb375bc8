/*
 * Checks the adventure's window on a stage. The first test writes each story from the config into
 * the window, in two languages and window sizes, and collects the texts that are too high for
 * their paper or still contain a key. The second starts a whole game on a prepared offer, sends a
 * hero from the map, finishes the adventure early and waits for the hero's reward to be announced.
 */
using System.Globalization;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Metagame.Adventures;
using Viruzurive.Metagame.Adventures.Goals;
using Viruzurive.Metagame.Adventures.Window;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Heroes.List;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Adventures;

public sealed class AdventureWindowTests
{
    /// <summary>
    /// A saved goal, in the form in which the storage keeps it. The 14 in it is the experience that
    /// the hero must have gained at the end of the second test.
    /// </summary>
    private const string Anybody = """{"g":1,"c":0,"d":12300,"r":14,"t":"adventures/ID_ADVENTURE_11","p":[]}""";

    [Theory]
    [InlineData("en", 1280, 720)]
    [InlineData("ru", 1024, 768)]
    public void Every_story_fits_on_its_three_papers(string language, int width, int height)
    {
        using GameTexts texts = new();
        texts.language = language;
        using WindowStage game = new(width, height);
        AdventureDisplayView window = game.Make<AdventureDisplayView>("Metagame/UI/Dialogs/AdventureDisplayView");
        window.Open();
        AdventuresParametersConfig config = StrictJson.ReadFile<AdventuresParametersConfig>(
            ContentFolder.Find().PathOf("Metagame/AdventuresConfig.json")
        );
        // Several types may share a story, and Distinct lays it out once.
        string[] stories = [.. config.typeSettings.SelectMany(type => type.texts).Select(text => text.descriptionCoreTextIds).Distinct()];
        // Collected instead of asserted at once, so that one run names all the texts that need
        // work.
        List<string> faults = [];
        foreach (string story in stories)
        {
            // Fills the story with the places and people that have the longest names.
            object[] parts =
            [
                .. config
                    .textsMutableParts.Where(part => part.descriptionCoreTextIds == story)
                    .GroupBy(part => part.partIndex)
                    .OrderBy(part => part.Key)
                    .Select(part => part.Select(place => Localization.Loc(place.partTextId)).MaxBy(text => text.Length)!),
            ];
            // The parts are sorted by partIndex and put in by position, so a story's indices must
            // run from 0 without a gap. A placeholder without a part makes string.Format throw.
            // The longest name is the one with the most characters in the current language, not
            // the widest when drawn.
            window.descriptionLabel.text = string.Format(CultureInfo.InvariantCulture, Localization.Loc(story), parts);
            window.postcard.Tell(Localization.Loc(AdventureTaskGoal.PostcardKey(story)));
            window.outcome.Tell(Localization.Loc(AdventureTaskGoal.OutcomeKey(story)));
            // The labels are measured after a short run, which gives the layout time to follow the
            // new texts.
            game.Run(.05f);
            // Keeps 8 units free in height: on a paper that is 100 high, a label may take up to
            // 92. An "ID_" in the text means that a key was shown instead of its translation.
            foreach (Label line in (Label[])[window.descriptionLabel, window.postcard.text, window.outcome.text])
                if (line.rectangle.rect.Height > line.transform.parent!.sceneObject.rectangle.rect.Height - 8 || line.text.Contains("ID_"))
                    faults.Add($"{story}: {line.text}");
        }
        // With an empty config the loop would find no faults, and the test would pass without
        // having looked at anything.
        Assert.InRange(stories.Length, 10, 500);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void A_player_sends_a_hero_from_the_map_and_buys_him_back()
    {
        using FreshFolder folder = new();
        // The offer must still stand when the game has loaded, so it ends 10,000 seconds from now.
        // The goal is JSON inside JSON, which is why it is serialized once more as a string below.
        long end = MovedTime.today.ToUnixTimeSeconds() + 10_000;
        using GameStage game = new(folder.path, toCity: true, before: preferences =>
            preferences.SetText(
                "collection_adventures",
                $$"""{"G":{{System.Text.Json.JsonSerializer.Serialize(Anybody)}},"SET":"{{end}}"}"""
            )
        );
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Services.Require<IWarmodeStorage>().warmodeWorldWatched = true;
        game.Runner.StartWarmodeRegime();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });

        game.Run(4); // what wants to be seen first
        game.Services.Require<IAdventureDisplay>().Show();
        game.Click("adventures/ID_SEND");
        game.RunUntil(() => game.Stage.world.scenes.Find<HeroListPanel>() is not null);
        HeroListPanel[] cards = [.. game.Stage.world.scenes.FindAll<HeroListPanel>(inactiveToo: false)];
        // A card's scene object bears its hero's id as its name, which leads from the picture to
        // the hero.
        IHero hero = game.Services.Require<IHeroesRepository>().GetHeroBy(cards[0].sceneObject.name)!;
        int before = hero.experience;
        cards[0].Click();
        cards[1].Click(); // the list is still seen, but the hero is on his way
        game.RunUntil(() => game.Services.Require<IAdventure>().state == AdventureState.InProgress);
        // The first card's hero must be the one on his way, whatever the second click hit.
        Assert.True(game.Services.Require<IAdventureParticipant>().Is(hero.id));

        // Moves the adventure's end close, since it costs nothing to finish it in the last minute.
        game.Services.Require<AdventuresModeRemoteStorage>().adventureStateEndTime = (int)MovedTime.today.ToUnixTimeSeconds() + 50;
        game.Click("adventures/ID_FINISH");
        game.RunUntil(() => game.Services.Require<IAdventure>().state == AdventureState.NotActive);
        Assert.Equal(before + 14, hero.experience);
        // The window has to be gone first. After that some visible label must give the hero's name
        // together with the 14.
        game.RunUntil(() => !game.Services.Require<IWidgetsStatusProvider>().IsWidgetOpened(nameof(AdventureDisplayView)));
        string name = Localization.Loc(hero.shortNameId);
        game.RunUntil(() =>
            game.Stage.world.scenes.FindAll<Label>(inactiveToo: false).Any(said => said.text.Contains(name) && said.text.Contains("14"))
        );
    }
}
