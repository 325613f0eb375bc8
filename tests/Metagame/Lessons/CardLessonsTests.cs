/*
 * Checks that opening a hero's card starts the lesson about levels for gold only for a hero who
 * has gained a level. The constructor brings a fresh game to the town with the introductory
 * lessons marked as completed and reads away whatever popups come up. The test then sets the
 * hero's level, opens the card, reads again and asks the tutorial storage whether the lesson was
 * completed.
 */
using Viruzurive.Metagame.Lessons.Messages;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Lessons;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Lessons;

public sealed class CardLessonsTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly GameStage game;

    public CardLessonsTests()
    {
        game = new(folder.path, toCity: true, before: preferences =>
        {
            foreach (string lesson in (string[])["CITYBUILDER_INTRO_INFO", TutorialStorage.LAST_SCENARIO_OF_MAIN_TUTORIAL])
                preferences.SetInMap("collection_" + TutorialStorage.STORAGE_ID, "SC_" + lesson, "1");
        });
        // Get is used instead of Require because the tutorial may not be registered yet while the
        // game is loading.
        game.RunUntil(() =>
            game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false } && game.Services.Get<ITutorial>() is not null
        );
        ReadAll();
    }

    public void Dispose()
    {
        // The game goes first, as it works in the folder.
        game.Dispose();
        folder.Dispose();
    }

    /// <summary>The button is on the card from the first day, whether there is a market yet or not.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void The_first_card_of_somebody_with_a_level_tells_of_levels_for_gold(int level, bool isTold)
    {
        // No shop is on offer, so a lesson told at level 2 can't depend on the market.
        Assert.False(game.Services.Require<ICityBuildingStructure>().Offers(CityBuilderAction.Shop));
        IHero wren = game.Services.Require<IHeroesRepository>().GetHeroBy("WREN")!;
        (wren.experience, wren.currentLevel) = (wren.GetPointsForLevel(level), level);
        game.Services.Require<IHeroInfoDisplay>()
            .ShowFullInfo(
                new(
                    wren,
                    game.Services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER),
                    showInventoryInfo: true,
                    allowSkinsChange: true,
                    rerollAvailable: true,
                    levelUpAvailable: true
                )
            );
        // The lesson is completed by reading its popups to the end. At level 1 none comes and the
        // storage stays without it.
        ReadAll();
        Assert.Equal(isTold, game.Services.Require<ITutorialStorage>().ScenarioCompleted("HERO_PREMIUM_LEVEL_UP"));
    }

    private void ReadAll()
    {
        // A second passes before every check, which gives a following popup time to open. Reading
        // ends when none is open after such a second.
        for (
            game.Run(1);
            game.Stage.world.scenes.FindAll<TextWithImageTutorialPopup>().Any(said => said.state == State.Opened);
            game.Run(1)
        )
            game.Stage.Click(new(400, 300));
    }
}
