/*
 * Builds the objects of a province's view and of its currency badges, and wires them into their
 * components. The province's template makes banners, swords and army, and passes the badge's
 * template on, so that badges are made later, when AddCurrency asks for them. Badges hang under
 * the object "known", which Unveiling keeps hidden until the fog opens there. The places and
 * orders of drawing chosen here are what ProvinceView and ProvinceCurrencyView rely on.
 */
using Viruzurive.Core.Effects;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;
using Viruzurive.Metagame.Warmode.Map.Provinces;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.Warmode.Map.Templates;

/// <summary>Banner, badges, the sign of an attack and an army, about the foot of a province's landmark.</summary>
internal sealed class ProvinceViewTemplate : ViewTemplate<ProvinceViewBase>
{
    private const float Behind = .83f;

    private static readonly Vector2 signSize = new(1, 1.2f);

    /// <summary>Where an army's fighters stand, the first in front.</summary>
    private static readonly Vector3[] places = [new(.03f, -.16f, 0), new(.66f, .13f, 0), new(-.69f, .11f, 0)];

    public override string path => "Metagame/Warmode/Prefabs/province_view";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("province_view", parent);
        // Signs of the province are drawn at the banners' order, which is below the fog, so the
        // fog covers them.
        SceneObject Sign(string name, float x, float y)
        {
            SpriteRenderer sign = top.transform.AddSprite(name, top.Sign(name), MapParts.Banners, stands: true);
            sign.transform.localPosition = new(x, y, 0);
            return sign.sceneObject;
        }
        // Both banners share one place, since ShowReach shows one and hides the other.
        SceneObject ours = Sign("banner/ours", -1.6f, -.1f),
            theirs = Sign("banner/theirs", -1.6f, -.1f),
            swords = Sign("swords", 0, -.62f);
        // The army takes the orders 36 to 39: its base, the rear fighters, the front fighter and
        // the swords. The badges end at 34, so the army covers them.
        SpriteRenderer army = top.transform.AddSprite("army", top.Sign("army"), MapParts.Army);
        // The area where a touch counts as one on the army; it has nothing to do with
        // ProvinceReach.
        BoxArea reach = army.sceneObject.Add(new BoxArea { size = new(2.6f, 2.6f), offset = new(0, .8f) });
        LentSprite[] fighters =
        [
            .. places.Select(
                (place, i) =>
                {
                    // Starts without a picture, which Fill brings in later. LentSprite loads and
                    // unloads it, so it is not lent to top as the signs are. The front fighter is
                    // full size and drawn over the others, which are scaled to .83.
                    SpriteRenderer fighter = army.transform.AddSprite("fighter", null, MapParts.Army + (i == 0 ? 2 : 1));
                    (fighter.transform.localPosition, fighter.transform.localScale) = (place, new(i == 0 ? 1 : Behind));
                    return fighter.sceneObject.Add(new LentSprite { picture = fighter });
                }
            ),
        ];
        // A child of the army, so that hiding the army hides its swords too.
        SpriteRenderer armySwords = army.transform.AddSprite("swords", top.Sign("swords"), MapParts.Army + 3);
        armySwords.transform.localPosition = new(0, -.66f, 0);
        // GetPartAt looks for a BoxArea on both signs, so neither may go without one.
        foreach (SceneObject sign in (SceneObject[])[swords, armySwords.sceneObject])
            sign.Add(new BoxArea { size = signSize });
        SceneObject known = new("known", top.transform);
        // Sits on the view itself and switches just the object that holds the badges.
        top.Add(new Unveiling { signs = known });
        top.Add(
            new BezierProvinceView
            {
                currencyViewPrefab = new ProvinceCurrencyTemplate(),
                currenciesViewParent = new SceneObject("currencies", known.transform).transform,
                enemyArmyIcon = army.sceneObject.Add(new EnemyArmyIcon { touchArea = reach, fighters = fighters }),
                userBanner = ours,
                enemyBanner = theirs,
                attackSign = swords,
                armyAttackSign = armySwords.sceneObject,
            }
        );
        return top;
    }
}

internal sealed class ProvinceCurrencyTemplate : ViewTemplate<ProvinceCurrencyViewBase>
{
    /// <summary>The scale of the interface's icons, which are a little too large for the map.</summary>
    private const float IconSize = 25 / 34f * Viruzurive.Art.Chapters.ChapterPictures.SeenHeight / 720;

    public override string path => "Metagame/Warmode/Prefabs/province_currency";

    protected override SceneObject Build(Transform? parent)
    {
        const float Left = -.36f;
        SceneObject top = new("currency", parent);
        // The parts are layered from the trough at 30 up to the icon at 34.
        SpriteRenderer Part(string name, int order, Transform? under = null) =>
            (under ?? top.transform).AddSprite(name, top.Sign(name), MapParts.Badges + order);
        SpriteRenderer trough = Part("bar/trough", 0);
        // An object of its own for the filling: SetAmount scales it in x, which shortens the line
        // but leaves the trough at full length.
        Transform progress = new SceneObject("progress", top.transform).transform;
        SpriteRenderer line = Part("bar/filling", 1, progress),
            rays = Part("rays", 2),
            disc = Part("disc", 3);
        // Has no sprite until the badge's currencyId is set, which looks it up in the table below.
        SpriteRenderer icon = top.transform.AddSprite("icon", null, MapParts.Badges + 4);
        icon.transform.localScale = new(IconSize, IconSize, 1);
        foreach (Transform part in (Transform[])[rays.transform, disc.transform, icon.transform])
            part.localPosition = new(Left, 0, 0);
        // Trough and filling start from the same point, at -.12, so that the filling lies over the
        // trough.
        trough.transform.localPosition = progress.localPosition = new(Left + .24f, 0, 0);
        // The key is the currency's id, by which the icon is looked up, and the value names its
        // picture. The large picture is the one that flies.
        CurrencyIcon[] icons =
        [
            .. CurrencyIds.Icons.Select(currency => new CurrencyIcon(
                currency.Key,
                top.world.Picture($"icon/{currency.Value}"),
                top.world.Picture($"icon/{currency.Value}/large")
            )),
        ];
        // The icon's transform serves as the origin: Place sets the icon, not the bar, beside the
        // attack sign, and the flight of collected coins starts from it.
        top.Add(
            new ProvinceCurrencyView
            {
                currencyIconOrigin = icon.transform,
                progressView = progress.sceneObject,
                progressBar = trough,
                progressLine = line,
                rays = rays.sceneObject,
                accumulationProgressSprite = top.Sign("bar/filling"),
                limitProgressSprite = top.Sign("bar/full"),
                currencyIcon = icon.sceneObject.Add(
                    new ProvinceCurrencyIcon
                    {
                        currenciesIcons = icons,
                        iconImage = icon,
                        grayScale = icon.sceneObject.Add<GrayscaleEffect>(),
                    }
                ),
                touchArea = top.Add(new BoxArea { size = new(1.46f, .9f), offset = new(.1f, 0) }),
            }
        );
        return top;
    }
}
