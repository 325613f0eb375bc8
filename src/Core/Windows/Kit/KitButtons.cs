using Viruzurive.Common.Texts;
using Viruzurive.Core.Windows.Elements;

namespace Viruzurive.Core.Windows.Kit;

public static class KitButtons
{
    public const float Height = 48;
    public const float Narrowest = 112;
    public const float Widest = 240;

    private static readonly Margins around = new(18, 5, 18, 0); // the lip below is no place for a text

    /// <summary>Adds a button that grows with its text up to 240 units; then the text shrinks.</summary>
    /// <param name="key">"sheet/ID_KEY", or none for a text that is written later.</param>
    public static Button AddButton(this Transform parent, ButtonKind kind, string key = "", Action? clicked = null, string? name = null)
    {
        (string picture, TextStyle style) = kind switch
        {
            ButtonKind.Main => ("button/main", TextStyles.MainButton),
            ButtonKind.Price => ("button/price", TextStyles.PriceButton),
            _ => ("button/second", TextStyles.SecondButton),
        };
        Image image = parent.AddSurface(picture, name ?? "Button");
        SceneObject made = image.sceneObject;
        made.rectangle.sizeDelta = new(Narrowest, Height);
        Row content = made.Add(
            new Row
            {
                margins = around,
                gap = 6,
                alignment = new(.5f),
                fillsAcross = false,
                growsWide = true,
                leastSize = new(Narrowest, Height),
                mostSize = new(Widest, Height),
            }
        );
        Image lockMark = made.transform.AddIcon("lock", "/small");
        lockMark.sceneObject.active = false;
        Label label = made.transform.AddText(style, key, new(.5f));
        made.Add<ClickableElement>();
        ButtonFace face = made.Add(
            new ButtonFace
            {
                content = content,
                margins = around,
                label = label,
                style = style,
                picture = picture,
                lockMark = lockMark.sceneObject,
            }
        );
        return made.Add(
            new Button
            {
                image = image,
                look = made.world.Look(picture),
                clicked = clicked,
                isDefault = kind == ButtonKind.Main,
                countsDoubleAsOne = kind == ButtonKind.Price,
                stateShown = face.Show,
            }
        );
    }

    /// <summary>
    /// Adds a round or square button with an icon or a sign. "button/round" and "button/square" show the given icon, "button/close" and
    /// "button/plus" have their own sign.
    /// </summary>
    public static Button AddIconButton(
        this Transform parent,
        string picture,
        string? icon = null,
        Action? clicked = null,
        string? name = null
    )
    {
        Image image = parent.AddPicture(picture, name: name ?? "Button");
        image.blocksPointer = true;
        SceneObject made = image.sceneObject;
        made.Add<ClickableElement>();
        ButtonFace? face = null;
        if (icon is not null)
        {
            Row content = made.Add(new Row { alignment = new(.5f), fillsAcross = false });
            made.transform.AddIcon(icon, picture == "button/square" ? "" : "/large");
            face = made.Add(new ButtonFace { content = content, margins = new(0, 2, 0, 0) });
        }
        return made.Add(
            new Button
            {
                image = image,
                look = made.world.Look(picture),
                clicked = clicked,
                stateShown = face is null ? null : face.Show,
            }
        );
    }

    /// <summary>A small sign at the upper right corner that can be pressed by itself.</summary>
    public static Button AddCornerButton(this Transform parent, string icon, string name)
    {
        Image sign = parent.AddIcon(icon, "/small", name).Free();
        sign.blocksPointer = true;
        sign.rectangle.Pin(new(1, 1), new(2, 2), new(24));
        sign.sceneObject.Add<ClickableElement>();
        return sign.sceneObject.Add(new Button { image = sign });
    }

    /// <summary>Makes a button of any surface, with the click sound of all others.</summary>
    public static T AddClicking<T>(this SceneObject surface, T control)
        where T : Control
    {
        surface.Add<ClickableElement>();
        return surface.Add(control);
    }

    /// <summary>Gives a button that has only a sign a name, shown when the pointer rests on it.</summary>
    public static Button Called(this Button button, string key)
    {
        button.called = () => Localization.Loc(key);
        return button;
    }

    /// <summary>Takes the lock from a button that is off only until its time has come.</summary>
    public static Button WithoutLock(this Button button)
    {
        ButtonFace face = button.Get<ButtonFace>();
        face.lockMark?.Destroy();
        face.lockMark = null;
        return button;
    }

    /// <summary>Lets a button look off while a press on it still tells why.</summary>
    public static void ShowRefusing(this Button button, bool refuses)
    {
        button.Get<ButtonFace>().refuses = refuses;
        button.ShowWhetherOff();
    }

    /// <summary>Lets a button look off while the player can't pay what it costs. A press on it still offers a way.</summary>
    public static void ShowTooDear(this Button button, bool isTooDear)
    {
        ButtonFace face = button.Get<ButtonFace>();
        if (face.isTooDear == isTooDear)
            return;
        face.isTooDear = isTooDear;
        button.ShowWhetherOff();
    }

    private static void ShowWhetherOff(this Button button)
    {
        ButtonFace face = button.Get<ButtonFace>();
        string off = face.picture + "/off";
        button.look = face.refuses || face.isTooDear ? button.world.Look(off, off, off, off) : button.world.Look(face.picture);
        if (button.image is { } image && button.look is { } look)
            image.sprite = look.For(button.state);
        face.Show(button.state);
    }

    /// <summary>The label that stands on a button, for prices and counts.</summary>
    public static Label Label(this Button button) =>
        button.Get<ButtonFace>().label ?? throw new InvalidOperationException($"{button} has no text.");
}
