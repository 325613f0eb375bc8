using System.Globalization;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Windows.Kit;

/// <summary>A card with the reward for one stage of a long row. It is pressed as a whole.</summary>
public sealed class RewardCard : ComponentUnderProfiler
{
    public required Button button { get; init; }
    public required Image icon { get; init; }
    public required Label amount { get; init; }

    /// <summary>The brighter surface, seen while the reward can be taken.</summary>
    public required SceneObject ready { get; init; }

    /// <summary>The label "Take", which is shown while the reward can be taken.</summary>
    public required SceneObject claim { get; init; }
    public required SceneObject taken { get; init; }
    public required SceneObject locked { get; init; }

    /// <param name="name">The reward's name, which is shown when the pointer rests on the card.</param>
    public void Show(int number, Func<string>? name, bool isReady, bool isTaken, bool isLocked)
    {
        amount.text = number > 1 ? number.ToString(CultureInfo.InvariantCulture) : "";
        button.called = name;
        (ready.active, claim.active, taken.active, locked.active) = (isReady, isReady, isTaken, isLocked);
    }
}

public static class KitRewardCards
{
    private const float Inner = 10,
        Plate = 42;
    private const double DoubleClickSeconds = .4;

    /// <param name="high">The card's height, with room for one line or sign below the amount.</param>
    public static RewardCard AddRewardCard(this Transform parent, float wide, float high, float iconSize, Action clicked, string name)
    {
        float top = iconSize / 5;
        Image image = parent.AddSurface("window/panel", name);
        image.rectangle.sizeDelta = new(wide, high);
        double quietUntil = 0;
        Button button = image.sceneObject.AddClicking(new Button { image = image, clicked = ClickOnce });
        button.ShowChosen(false);
        Image ready = image.transform.AddPicture("window/panel/chosen", name: "Ready");
        ready.rectangle.Stretch();
        ready.transform.AddPicture("mark/glow", name: "Glow").rectangle.Pin(new(.5f, 1), new(0, 4), new(iconSize * 1.5f));
        Image icon = image.transform.AddPlace("Icon").sceneObject.Add<Image>();
        icon.rectangle.Pin(new(.5f, 1), new(0, -top), new(iconSize));
        Label amount = image.transform.AddText(TextStyles.RowTitle with { Size = 20 }, align: new(.5f), name: "Amount");
        amount.rectangle.Pin(new(.5f, 1), new(0, -top - iconSize - 2), new(wide - 2 * Inner, 28));
        Image plate = image.transform.AddPicture("button/main", wide - 2 * Inner, Plate, "Claim");
        plate.rectangle.Pin(new(.5f, 0), new(0, Inner), new(wide - 2 * Inner, Plate));
        plate
            .transform.AddText(TextStyles.MainButton with { Size = 17 }, "ui/ID_TAKE", new(.5f), name: "Take")
            .rectangle.Stretch(6, 6, 6, 2);
        Image taken = image.transform.AddIcon("tick", name: "Received"),
            locked = image.transform.AddIcon("lock", name: "Locked");
        foreach (Image sign in (Image[])[taken, locked])
            sign.rectangle.Pin(new(.5f, 0), new(0, Inner + 6), new(34));
        return image.sceneObject.Add(
            new RewardCard
            {
                button = button,
                icon = icon,
                amount = amount,
                ready = ready.sceneObject,
                claim = plate.sceneObject,
                taken = taken.sceneObject,
                locked = locked.sceneObject,
            }
        );

        // The second click of a double click would ask for what the first one has just taken.
        void ClickOnce()
        {
            double now = image.world.time.realNow;
            if (now < quietUntil)
                return;
            quietUntil = now + DoubleClickSeconds;
            clicked();
        }
    }
}
