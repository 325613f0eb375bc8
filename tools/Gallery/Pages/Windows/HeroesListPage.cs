/*
 * Opens the list of heroes over a sample roster and serves as the list's own filter. The view's
 * loading operation goes through the roster before the list is required and activated.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Heroes.List;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>The window in which the player chooses one of all his heroes.</summary>
public sealed class HeroesListPage : WindowPage, IHeroesFilter
{
    public override string name => "heroes-list";

    /// <summary>
    /// Lets every hero of the user through, in the repository's order.
    /// </summary>
    public IEnumerable<string> Select(IHeroesRepository heroesRepository) => heroesRepository.userHeroes.Select(hero => hero.id);

    protected override void Open(Stage stage, Transform canvas)
    {
        SampleRoster roster = new(stage, canvas);
        roster.Load(new UserHeroesListViewLoadingOperation(roster.services, 0));
        roster.services.Require<IHeroesList>().Activate("default/ID_SELECT_HERO_FOR_INVENTORY", this, roster.Health, null);
    }
}
