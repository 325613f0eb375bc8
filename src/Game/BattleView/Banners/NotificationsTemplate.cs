/*
 * Builds the tree of battle banners below a canvas and hands back the NotificationHelper that
 * holds them. AddBanners makes the stretched top object and its helper first, since the ribbons
 * and results get a reference to that helper when they are created. The private builders then each
 * add one child and return its component, which AddBanners stores in the helper's matching field.
 */
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Canvas.Layouts;
using Viruzurive.Engine.Controls;
using Viruzurive.Engine.Objects;
using Viruzurive.Game.BattleView.Hud;
using Viruzurive.Game.Core.Windows.Kit;

namespace Viruzurive.Game.BattleView.Banners;

/// <summary>Puts the battle's banners together.</summary>
internal static class NotificationsTemplate
{
    public static NotificationHelper AddBanners(Transform canvas)
    {
        SceneObject top = new("Notifications", canvas, rectangle: true);
        top.rectangle.Stretch();
        NotificationHelper helper = top.Add<NotificationHelper>();
        helper.cover = AddCover(top.transform);
        helper.versus = AddRibbon(top, 0, (group, image, text) => new NotificationVersus { helper = helper, canvasGroup = group, background = image, _text = text });
        helper.tall = AddRibbon(top, 0, (group, image, text) => new NotificationTall { helper = helper, canvasGroup = group, background = image, _text = text });
        helper.round = AddRibbon(top, 60, (group, image, text) => new NotificationRound { helper = helper, canvasGroup = group, background = image, _text = text });
        // The @ is needed because short is a C# keyword. The same banner type serves this field
        // and shortCenter; only the height differs, 120 here and 0 there.
        helper.@short = AddRibbon(top, 120, (group, image, text) => new NotificationShort { helper = helper, canvasGroup = group, background = image, _text = text });
        helper.shortCenter = AddRibbon(top, 0, (group, image, text) => new NotificationShort { helper = helper, canvasGroup = group, background = image, _text = text });
        helper.victory = AddResult(top, helper, "victory", "ui/ID_VICTORY");
        helper.defeat = AddResult(top, helper, "defeat", "ui/ID_DEFEAT");
        helper.zoneChoose = AddZoneChoice(top.transform);
        return helper;
    }

    /// <summary>
    /// The cover starts inactive, so it takes no touches until someone switches on the scene object
    /// of the returned button. No click handler is set here.
    /// </summary>
    private static Button AddCover(Transform parent)
    {
        SceneObject cover = parent.AddPlace("Cover").Stretch().sceneObject;
        cover.Add<TouchArea>();
        Button button = cover.Add<Button>();
        cover.active = false;
        return button;
    }

    /// <summary>
    /// The factory runs last, because the banner takes its group, picture and label in its
    /// initializer. The child is named after T, so both NotificationShort ribbons carry the same
    /// name and can't be told apart by it.
    /// </summary>
    private static T AddRibbon<T>(SceneObject top, float rise, Func<CanvasGroup, Image, Label, T> make) where T : NotificationBase
    {
        Image ribbon = top.transform.AddPicture("window/ribbon", 620, 58, typeof(T).Name);
        ribbon.rectangle.Pin(new(.5f), new(0, rise), new(620, 58));
        Label text = ribbon.transform.AddText(TextStyles.WindowTitle, align: new(.5f));
        text.rectangle.Stretch(66, 13, 66, 0);
        return ribbon.sceneObject.Add(make(ribbon.sceneObject.Add<CanvasGroup>(), ribbon, text));
    }

    /// <summary>
    /// The picture name serves twice: as the child's name and as the end of the sprite's path, so
    /// "victory" loads Metagame/Sprites/UI/banners/victory. Renaming one means renaming the asset
    /// too.
    /// </summary>
    private static NotificationResult AddResult(SceneObject top, NotificationHelper helper, string picture, string key)
    {
        SceneObject made = top.transform.AddPlace(picture, 560, 330).sceneObject;
        made.Add(new Image { sprite = made.world.resources.Load<Engine.Pictures.Sprite>("Metagame/Sprites/UI/banners/" + picture) });
        Label word = made.transform.AddText(TextStyles.WindowTitle, key, new(.5f));
        word.rectangle.Pin(new(0, 1), new(110, -236), new(340, 62));
        return made.Add(new NotificationResult { helper = helper, canvasGroup = made.Add<CanvasGroup>(), autoClose = false });
    }

    private static ZoneChooseUI AddZoneChoice(Transform parent)
    {
        SceneObject made = parent.AddRow(name: "ZoneChoice").sceneObject;
        made.rectangle.Pin(new(.5f, 1), Vector2.Zero, new(160, 64));
        // Declared before the buttons because panel and buttons need each other: the panel takes
        // the accept button when it is made, and the clicks call the panel. The lambdas capture
        // the variable, not its value, so they see the panel once it is assigned.
        ZoneChooseUI? panel = null;
        Button accept = made.transform.AddIconButton("button/round", "tick", () => panel!.AcceptButtonClicked());
        made.transform.AddIconButton("button/round", "cross", () => panel!.CancelButtonClicked());
        // The assignment inside the return fills the captured variable. Without it both buttons
        // would find null when clicked.
        return panel = made.Add(new ZoneChooseUI { canvasGroup = made.Add<CanvasGroup>(), acceptButton = accept });
    }
}
