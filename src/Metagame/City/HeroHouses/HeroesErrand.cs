using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.City.HeroHouses;

/// <summary>Reminds the player in town that there is a hero to get to know, or something for one to wear or to improve.</summary>
public sealed class HeroesErrand : TownErrand
{
    private readonly ICityBuildingStructure houses;
    private readonly IHeroesRepository heroes;
    private readonly IInventoryRepository things;
    private readonly ICurrencyRepository purse;

    public HeroesErrand(
        ICityBuildingStructure houses,
        IHeroesRepository heroes,
        IInventoryRepository things,
        ICurrencyRepository purse,
        IHeroInfoDisplay cards,
        IHeroInventoryAttachingHandler wardrobe
    )
    {
        (this.houses, this.heroes, this.things, this.purse) = (houses, heroes, things, purse);
        ListenTo(houses);
        Listen(() => heroes.OnHeroLevelChanged += LevelChanged, () => heroes.OnHeroLevelChanged -= LevelChanged);
        Listen(() => things.OnInventoriesQuantityChanged += TellChange, () => things.OnInventoriesQuantityChanged -= TellChange);
        Listen(() => purse.OnCurrencyAmountChanged += MoneyChanged, () => purse.OnCurrencyAmountChanged -= MoneyChanged);
        Listen(() => cards.OnHeroInfoWatched += TellChange, () => cards.OnHeroInfoWatched -= TellChange);
        Listen(() => wardrobe.OnInventoryAttached += ClothesChanged, () => wardrobe.OnInventoryAttached -= ClothesChanged);
        Listen(() => wardrobe.OnInventoryDetached += ClothesChanged, () => wardrobe.OnInventoryDetached -= ClothesChanged);
    }

    public override bool waits => houses.Offers(CityBuilderAction.Heroes) && HeroErrands.Count(heroes, things, purse) > 0;

    private void LevelChanged(IHero hero) => TellChange();

    private void MoneyChanged(string currencyId, int oldAmount, int newAmount, bool playSound) => TellChange();

    private void ClothesChanged(IHero hero, IInventory thing) => TellChange();
}
