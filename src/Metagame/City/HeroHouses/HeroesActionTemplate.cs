/*
 * Builds the window that shows the heroes of one kindred: a bar of emblems above three places for
 * heroes. Build lays out the pieces first and adds the HeroesActionView last, because the view
 * takes the finished buttons, panels and pictures as required parts. AddEmblem and AddSlot make
 * the repeated pieces, and both get their badge from AddNews. Names, heroes and lands come later,
 * through the view's FillWith.
 */
using Viruzurive.Art.Titles;
using Viruzurive.Core.Pictures;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.City.HeroHouses;

internal sealed class HeroesActionTemplate : ViewTemplate<HeroesActionView>
{
    private const float Gap = 10,
        Emblem = 72,
        EmblemStep = 96;
    /// <summary>
    /// The view's FillWith addresses places 0, 1 and 2 by number, so a lower count here would break
    /// it.
    /// </summary>
    private const int Slots = 3;

    /// <summary>
    /// The order here is the order on the bar. Each id is compared letter for letter with the
    /// info's kindredId, and in lower case it completes the name of the emblem's picture.
    /// </summary>
    private static readonly string[] kindreds = ["WISE", "DAMNED", "NOMADS", "FEAT", "CHAMPIONS"];

    public override string path => "Metagame/UI/Widgets/KindredWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("KindredWidget", parent, Slots * HeroStages.Width + (Slots - 1) * Gap + 2 * KitWindow.Edge);
        window.column.gap = 12;
        Label title = window.AddTitle();
        // The buttons are made before the view exists. Their lambdas capture this variable and not
        // its value, so a later click finds the view assigned below.
        HeroesActionView? view = null;

        RectTransform emblems = window.content.AddPlace("Kindreds", 100, Emblem);
        // Offsets are centred on zero: with five emblems they are (0 - 2) * 96 = -192, then -96,
        // 0, 96 and 192.
        KindredButton[] buttons =
        [
            .. kindreds.Select(
                (id, i) => AddEmblem(emblems, id, (i - (kindreds.Length - 1) / 2f) * EmblemStep, () => view!.OnKindredButtonClicked(id))
            ),
        ];
        Button about = emblems.AddIconButton("button/square", "info", () => view!.OnKindredInfoButtonClicked(), "About");
        about.sceneObject.rectangle.Pin(new(1, .5f), Vector2.Zero, new(44));

        Row heroes = window.content.AddRow(Gap, "Heroes").Taking(height: HeroStages.Height);
        heroes.sceneObject.rectangle.sizeDelta = new(100, HeroStages.Height);
        (LentPicture Land, HeroPanel Hero, InfoPanel Nobody)[] slots =
        [
            .. Enumerable.Range(0, Slots).Select(_ => AddSlot(heroes.transform)),
        ];

        view = window.top.Add(
            new HeroesActionView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                kindredButtons = buttons,
                kindredLabel = title,
                lands = [.. slots.Select(slot => slot.Land)],
                heroPanels = [.. slots.Select(slot => slot.Hero)],
                infoPanels = [.. slots.Select(slot => slot.Nobody)],
            }
        );
        window.AddClose(view.Close);
        return window.top;
    }

    // Each emblem gets a parent of its own, so that the chosen one can be drawn last without moving the others.
    private static KindredButton AddEmblem(Transform bar, string kindred, float x, Action clicked)
    {
        RectTransform place = bar.AddPlace(kindred, Emblem, Emblem);
        place.Pin(new(.5f), new(x, 0), new(Emblem));
        // The glow reaches 72 units from the centre, while the next emblem begins at 96 - 36 = 60,
        // so the two overlap.
        Image glow = place.AddPicture("mark/glow", name: "Glow");
        glow.rectangle.Pin(new(.5f), Vector2.Zero, new(Emblem * 2));
        glow.color = new(1, .66f, .16f, 1);
        Button button = place.AddIconButton("button/round", "kindred " + kindred.ToLowerInvariant(), clicked, kindred);
        button.sceneObject.rectangle.Pin(new(.5f), Vector2.Zero, new(Emblem));
        // The icon is the first child of the button that yields an Image. The badge is added to
        // the same button just before that search, so the emblem's picture has to stay ahead of it
        // among the children.
        return button.sceneObject.Add(
            new KindredButton
            {
                connectedKindredId = kindred,
                glow = glow,
                unwatchedIcon = AddNews(button.transform),
                icon = button.transform.children.Select(child => child.sceneObject.Find<Image>()).OfType<Image>().First(),
            }
        );
    }

    /// <summary>
    /// Returns the image on the label's parent, so that switching off its object hides the sign
    /// too.
    /// </summary>
    private static Image AddNews(Transform place)
    {
        Label sign = place.AddBadge("News");
        sign.text = "!";
        return sign.transform.parent!.sceneObject.Get<Image>();
    }

    /// <summary>
    /// Both panels lie inside the land picture, so the land stays visible whichever of them is
    /// switched on.
    /// </summary>
    private static (LentPicture Land, HeroPanel Hero, InfoPanel Nobody) AddSlot(Transform row)
    {
        Image land = row.AddPlace("Slot", HeroStages.Width, HeroStages.Height).sceneObject.Add<Image>();
        land.Taking(HeroStages.Width, HeroStages.Height);

        RectTransform nobody = land.transform.AddPlace("Nobody").Stretch(24, 24, 24, 24);
        nobody.AddText(TextStyles.SceneText, "default/ID_COMING_SOON", new(.5f), wraps: true).rectangle.Stretch();

        RectTransform place = land.transform.AddPlace("Hero").Stretch();
        place.sceneObject.Add<TouchArea>();
        StandingHeroView standing = place.AddStandingHero();
        Label name = place.AddText(TextStyles.OnPicture with { Size = 21 }, align: new(.5f), name: "Name");
        name.rectangle.Pin(new(.5f, 0), new(0, 14), new(HeroStages.Width - 32, 30));
        Image news = AddNews(place);
        HeroPanel hero = place.sceneObject.Add(
            new HeroPanel
            {
                avatarView = standing,
                nameLabel = name.Get<LocalizedText>(),
                unwatchedInfoMarker = news,
            }
        );
        place.sceneObject.AddClicking(new Button { clicked = hero.OnInfoButtonClicked });
        return (land.sceneObject.Add<LentPicture>(), hero, nobody.sceneObject.Add(new InfoPanel()));
    }
}
