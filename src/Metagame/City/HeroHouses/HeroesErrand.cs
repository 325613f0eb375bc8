/*
 * Counts what awaits the player among his heroes and equipment, and tells when that count may have
 * changed. The constructor pairs each subscription with its removal through Listen. The handlers
 * pass on no details, since amount is worked out afresh from both repositories at each reading.
 */
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.City.HeroHouses;

/// <summary>Reminds the player in town of new heroes, of new equipment, and of what he could put on them or improve.</summary>
public sealed class HeroesErrand : TownErrand
{
    private readonly IHeroesRepository heroes;
    private readonly IInventoryRepository things;

    public HeroesErrand(
        IHeroesRepository heroes,
        IInventoryRepository things,
        IHeroInventoryAttachingHandler wardrobe,
        IHeroInfoDisplay heroInfoDisplay
    )
    {
        (this.heroes, this.things) = (heroes, things);
        Listen(() => heroInfoDisplay.OnHeroInfoWatched += TellChange, () => heroInfoDisplay.OnHeroInfoWatched -= TellChange);
        Listen(() => heroes.OnHeroLevelChanged += LevelChanged, () => heroes.OnHeroLevelChanged -= LevelChanged);
        Listen(() => things.OnInventoriesQuantityChanged += TellChange, () => things.OnInventoriesQuantityChanged -= TellChange);
        Listen(() => wardrobe.OnInventoryAttached += ClothesChanged, () => wardrobe.OnInventoryAttached -= ClothesChanged);
        Listen(() => wardrobe.OnInventoryDetached += ClothesChanged, () => wardrobe.OnInventoryDetached -= ClothesChanged);
    }

    /// <summary>
    /// Each item and each hero counts once, whatever the number of reasons: an item both new and
    /// upgradable adds 1, and an unwatched hero who could also wear something adds 1, which makes
    /// 2.
    /// </summary>
    public override int amount =>
        things.availableInventories.Count(id => things.CanUpgradeInventory(id) || !things.GetInventoryInfoWatched(id))
        + heroes.unlockedUserHeroes.Count(hero => !heroes.HeroesInfoWatched(hero.id) || hero.FindsSomethingToWear(things));

    private void LevelChanged(IHero hero) => TellChange();

    private void ClothesChanged(IHero hero, IInventory thing) => TellChange();
}
