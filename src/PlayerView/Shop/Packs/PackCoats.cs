using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Equipment.Skins;
using Viruzurive.PlayerView.Equipment.Skins.Tasks;

namespace Viruzurive.PlayerView.Shop.Packs;

/// <summary>Some coats are earned by buying a parcel.</summary>
public sealed class PackCoats(IHeroSkinModel skins, IHeroesRepository heroes)
{
    /// <returns>None for a coat that the player has already.</returns>
    public IHero? Find(string packId) =>
        skins.allTasks.OfType<BuyShopPack>().FirstOrDefault(task => !task.isCompleted && task.shopPackId == packId) is { } task
        && heroes.GetHeroBy(task.reward) is { unlocked: false } coat
            ? coat
            : null;
}
