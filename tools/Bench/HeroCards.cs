/*
 * Opens the full cards of the player's heroes one after another in a staged town and times the
 * wait for the figure. The local function Open does this for one hero, stepping the stage until
 * the card shows him. The first hero is timed alone and before the others, since whatever is
 * loaded only once falls on him.
 */
using Viruzurive.Core.Services;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Game.Start;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Bench;

/// <summary>
/// Measures the time from touching a hero in the town until he stands on his card and moves, for the first hero and for the next one.
/// </summary>
internal sealed class HeroCards : IMeasurement
{
    private const int Frames = 200;
    private const float LookingAround = 5; // seconds

    public IReadOnlyList<string> names => ["hero_card_first_ms", "hero_card_next_ms", "hero_card_frame_ms"];

    public IEnumerable<Figure> Take()
    {
        using Stage stage = new();
        GalleryPages.Find("town-18")!.Build(stage);
        stage.Run(LookingAround);
        IGameServicesProvider services = stage.world.scenes.Find<GameRunner>()!.servicesProvider;
        IHeroInfoDisplay cards = services.Require<IHeroInfoDisplay>();
        IHeroesHealthProvider health = services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        IHero[] heroes = [.. services.Require<IHeroesRepository>().userHeroes];
        yield return new("hero_card_first_ms", Open(heroes[0]), "ms");
        stage.Run(1);
        // Sorting collects the times of all the other heroes before one is picked, so their cards
        // open in turn here.
        yield return new("hero_card_next_ms", heroes.Skip(1).Select(Open).Order().ElementAt(heroes.Length / 2), "ms");
        // Nothing closes the last card, so these frames are drawn with it open.
        yield return new("hero_card_frame_ms", FrameMeasurement.Take(stage.machine.screen, Frames, () => stage.Step()).Median, "ms");

        double Open(IHero hero)
        {
            FrameMeasurement.Take(stage.machine.screen, 1, () => stage.Step()); // what is still being drawn isn't the card's
            return FrameMeasurement
                .Take(stage.machine.screen, 1, () =>
                {
                    cards.ShowFullInfo(new(hero, health, true, false, true, false, true, true));
                    do stage.Step();
                    // The name is compared because the card may still show the hero before. A card
                    // whose figure isn't shown yet doesn't end the wait either.
                    while (
                        services.Get<HeroFullInfoView>() is not { } card
                        || card.figure.Get<FigureImage>() is not { isShown: true, figure.fighter.Name: var shown }
                        || shown != hero.character
                    );
                })
                .Median;
        }
    }
}
