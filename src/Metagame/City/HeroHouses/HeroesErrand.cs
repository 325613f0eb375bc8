using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.City.HeroHouses;

/// <summary>Reminds the player in town that there is something for a hero to wear or to improve.</summary>
public sealed class HeroesErrand : TownErrand
{
    private readonly ICityBuildingStructure houses;
    private readonly IHeroesRepository heroes;
    private readonly IInventoryRepository things;
    private readonly ICurrencyRepository purse;
    private readonly Glances glances;

    public HeroesErrand(
        ICityBuildingStructure houses,
        IHeroesRepository heroes,
        IInventoryRepository things,
        ICurrencyRepository purse,
        IHeroInventoryAttachingHandler wardrobe,
        Glances glances
    )
    {
        (this.houses, this.heroes, this.things, this.purse, this.glances) = (houses, heroes, things, purse, glances);
        ListenTo(glances);
        ListenTo(houses);
        Listen(() => heroes.OnHeroLevelChanged += LevelChanged, () => heroes.OnHeroLevelChanged -= LevelChanged);
        Listen(() => things.OnInventoriesQuantityChanged += TellChange, () => things.OnInventoriesQuantityChanged -= TellChange);
        Listen(() => purse.OnCurrencyAmountChanged += MoneyChanged, () => purse.OnCurrencyAmountChanged -= MoneyChanged);
        Listen(() => wardrobe.OnInventoryAttached += ClothesChanged, () => wardrobe.OnInventoryAttached -= ClothesChanged);
        Listen(() => wardrobe.OnInventoryDetached += ClothesChanged, () => wardrobe.OnInventoryDetached -= ClothesChanged);
    }

    public override bool waits =>
        houses.Offers(CityBuilderAction.Heroes)
        && glances.CountNew(CityBuilderAction.Heroes, HeroErrands.Count(heroes, things, purse).Things) > 0;

    private void LevelChanged(IHero hero) => TellChange();

    private void MoneyChanged(string currencyId, int oldAmount, int newAmount, bool playSound) => TellChange();

    private void ClothesChanged(IHero hero, IInventory thing) => TellChange();
}
