/*
 * Follows one adventure through the real windows: it is planted in the preferences before the game
 * starts, a hero is sent from war mode, and the adventure is finished early. What the clicks have
 * done is read from the services, not from the window.
 */
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Heroes.List;
using Viruzurive.Game.Metagame.Quests.Adventures;
using Viruzurive.Game.Metagame.Quests.Adventures.Window;
using Viruzurive.Game.Metagame.Warmode;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Game.Metagame.Quests;

public sealed class AdventureWindowTests
{
    /// <summary>
    /// This text goes into the preferences as a string inside another JSON text, hence the second
    /// serialization below. The 14 under "r" comes back at the end as the hero's gain in
    /// experience.
    /// </summary>
    private const string Anybody = """{"g":1,"c":0,"d":12300,"r":14,"t":"adventures/ID_ADVENTURE_11","p":[]}""";

    [Fact]
    public void A_player_sends_a_hero_from_the_map_and_buys_him_back()
    {
        using FreshFolder folder = new();
        long end = TimeProvider.System.GetUtcNow().ToUnixTimeSeconds() + 10_000;
        using GameStage game = new(folder.path, toMenu: true, before: preferences =>
            preferences.SetText("collection_adventures", $$"""{"G":{{System.Text.Json.JsonSerializer.Serialize(Anybody)}},"SET":"{{end}}"}"""));
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Services.Require<IWarmodeStorage>().warmodeWorldWatched = true;
        game.Runner.StartWarmodeRegime();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });

        game.Run(4);   // what wants to be seen first
        game.Services.Require<IAdventureDisplay>().Show();
        game.Click("adventures/ID_SEND");
        game.RunUntil(() => game.Stage.world.scenes.Find<HeroListPanel>() is not null);
        HeroListPanel card = game.Stage.world.scenes.Find<HeroListPanel>()!;
        // The card's scene object bears the hero's id, which tells whom the click will send. His
        // experience is noted before that, for the comparison at the end.
        IHero hero = game.Services.Require<IHeroesRepository>().GetHeroBy(card.sceneObject.name)!;
        int before = hero.experience;
        card.Click();
        Assert.Equal(AdventureState.InProgress, game.Services.Require<IAdventure>().state);
        Assert.True(game.Services.Require<IAdventureParticipant>().Is(hero.id));

        // Fifty seconds are short enough to cost nothing and long enough that the adventure
        // doesn't run out before the click.
        game.Services.Require<AdventuresModeRemoteStorage>().adventureStateEndTime = (int)TimeProvider.System.GetUtcNow().ToUnixTimeSeconds() + 50;   // the last minute is free
        game.Click("adventures/ID_FINISH");
        game.RunUntil(() => game.Services.Require<IAdventure>().state == AdventureState.NotActive);
        Assert.Equal(before + 14, hero.experience);
        game.RunUntil(() => !game.Services.Require<IWidgetsStatusProvider>().IsWidgetOpened(nameof(AdventureDisplayView)));
    }
}
