/*
 * Builds the short card in code and hands its parts to a HeroShortInfoView. Build adds the title,
 * the head with portrait and numbers, the lines on dodging and company, three command panels and
 * the buttons, with AddValue and AddCommand making the pieces that repeat. The view can only be
 * created once its parts exist, so the buttons get their actions after it. Texts and pictures that
 * depend on the hero are left to the view's FillWith.
 */
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.PlayerView.Heroes.Cards;

internal sealed class HeroShortInfoTemplate : ViewTemplate<HeroShortInfoView>
{
    private const float Wide = 440;

    public override string path => "Metagame/UI/Dialogs/HeroShortInfoDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("HeroShortInfoDialog", parent, Wide);
        window.column.gap = 10;
        Label name = window.AddTitle();
        Row head = window.content.AddRow(14, "Head");
        head.rectangle.sizeDelta = new(100, 72);
        head.alignment = new(0, .5f);
        Image face = head.transform.AddPicture("portrait/ours", name: "Portrait");
        // The avatar lies inside the portrait picture, because the two change separately: the view
        // swaps the outer picture for friend or foe and connects the hero's face to the inner one.
        Image avatar = face.transform.AddPlace("Avatar", 64, 64).sceneObject.Add(new Image { keepsSize = true });
        avatar.rectangle.Pin(new(.5f), Vector2.Zero, new(64));
        Column numbers = head.transform.AddColumn(4, "Numbers").Taking(share: 1);
        // The view never replaces this text; it only sets its LEVEL parameter, so the key given
        // here must have a place for it.
        Label level = numbers.transform.AddText(TextStyles.Label, "default/ID_HERO_LEVEL");
        Row values = numbers.transform.AddRow(5, "Values");
        values.rectangle.sizeDelta = new(100, 26);
        values.alignment = new(0, .5f);
        Label health = AddValue(values.transform, "health"),
            moves = AddValue(values.transform, "moves");
        Row elements = values.transform.AddRow(5, "Elements");
        (elements.growsWide, elements.alignment) = (true, new(0, .5f));
        Label air = AddValue(elements.transform, "air"),
            earth = AddValue(elements.transform, "earth"),
            fire = AddValue(elements.transform, "fire"),
            water = AddValue(elements.transform, "water");
        // This line and the next have no text yet. FillWith hides the first when the dodge chance
        // is 0 and the second when the company text is empty.
        Label dodge = window.content.AddText(TextStyles.Label, wraps: true, name: "Dodge");
        Label company = window.content.AddText(TextStyles.Label with { Size = 15 }, wraps: true, name: "Company");
        // Three panels, to match command1 to command3 of the view, which hides those whose command
        // the hero lacks.
        CommandShortInfoPanel[] commands = [AddCommand(window.content), AddCommand(window.content), AddCommand(window.content)];
        Button more = window.content.AddButton(ButtonKind.Second, "default/ID_HERO_MORE");
        // The action is empty at first because the real one, the view's Close, belongs to an
        // object that needs this button to be created. It is set below.
        Button close = window.AddClose(() => { });
        // The view sits on the window's top object, while its place is the animated part within.
        // Align needs both: it works out the free room from the difference of their heights and
        // moves only the inner one.
        HeroShortInfoView view = window.top.Add(
            new HeroShortInfoView
            {
                bornVisible = false,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                place = window.animatedPart.sceneObject.rectangle,
                heroName = name.Get<LocalizedText>(),
                ring = face,
                avatar = avatar.sceneObject.Add<ImageMiniAvatarView>(),
                level = level.Get<LocalizedText>(),
                healthPoints = health,
                movePoints = moves,
                dodge = dodge,
                company = company,
                waterPoints = water,
                firePoints = fire,
                airPoints = air,
                earthPoints = earth,
                command1 = commands[0],
                command2 = commands[1],
                command3 = commands[2],
                moreButton = more,
                closeButton = close,
            }
        );
        (more.clicked, close.clicked) = (view.OnMoreButtonClicked, view.Close);
        return window.top;
    }

    /// <summary>
    /// Puts a small icon before an empty label and returns only the label, since the icon stays the
    /// same for every hero.
    /// </summary>
    private static Label AddValue(Transform row, string icon)
    {
        row.AddIcon(icon, "/small");
        return row.AddText(TextStyles.RowTitle);
    }

    /// <summary>
    /// Makes one command panel: an icon of 46 by 46 with the text beside it. The text wraps, so the
    /// row may grow in height with a long description.
    /// </summary>
    private static CommandShortInfoPanel AddCommand(Transform parent)
    {
        Image panel = parent.AddSurface("list/row", "Spell");
        panel.sceneObject.Add(
            new Row
            {
                margins = new(8, 8),
                gap = 10,
                alignment = new(0, .5f),
                fillsAcross = false,
                growsHigh = true,
            }
        );
        Image icon = panel.transform.AddPlace("Icon", 46, 46).sceneObject.Add<Image>();
        Label text = panel.transform.AddText(TextStyles.Body with { Size = 14.5f }, wraps: true).Taking(share: 1);
        // The component sits on the panel's own object, so when the view switches that object off,
        // background, icon and text go together.
        return panel.sceneObject.Add(new CommandShortInfoPanel { icon = icon.sceneObject.Add<ImageCommandIcon>(), description = text });
    }
}
