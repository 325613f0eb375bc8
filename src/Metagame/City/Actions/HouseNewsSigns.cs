/*
 * Makes a sign for a house when its news first has to be shown, and from then on only switches
 * that sign on and off. Opening a house marks its news as read, and the sign follows through the
 * change event of the news.
 */
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Actions;

/// <summary>Shows which houses have news, as long as the player is in the town.</summary>
public sealed class HouseNewsSigns : ListeningObject
{
    private readonly Dictionary<string, SceneObject> signs = [];

    public HouseNewsSigns(IHouseNews news, IGameServicesProvider services, CityBuilderController town)
    {
        Listen(() => news.OnChanged += Show, () => news.OnChanged -= Show);
        Listen(() => town.OnHouseOpened += news.SetRead, () => town.OnHouseOpened -= news.SetRead);
        foreach (string house in news.unreadHouses)
            Show(house);

        void Show(string house)
        {
            if (!signs.TryGetValue(house, out SceneObject? sign))
            {
                // Without a sign nothing is stored, so the next change tries again.
                if (services.AddNewsSign(house, "HouseNews") is not { } made)
                    return;
                signs[house] = sign = made;
            }
            sign.active = news.IsUnread(house);
        }
    }
}
