namespace Viruzurive.Core.Windows.Kit;

/// <summary>Bars, badges and other small things that show a number.</summary>
public static class KitMarks
{
    /// <param name="colour">accept, health, moves, ours, good or warning.</param>
    public static Bar AddBar(this Transform parent, string colour, bool thin = false, string? name = null)
    {
        string ending = thin ? "/thin" : "";
        Image trough = parent.AddPicture("bar/trough" + ending, 160, thin ? 12 : 20, name ?? "Bar");
        Image filling = trough.transform.AddPicture($"bar/{colour}{ending}", name: "Filling");
        filling.rectangle.Stretch();
        return trough.sceneObject.Add(new Bar { filling = filling });
    }

    /// <summary>The number that stands on a bar.</summary>
    public static Label AddBarText(this Bar bar)
    {
        Label label = bar.transform.AddText(TextStyles.OnBar, align: new(.5f));
        label.rectangle.Stretch(8, 0, 8, 0);
        return label;
    }

    /// <summary>A number on the corner of something; its middle lies on the parent's upper right corner.</summary>
    /// <param name="quiet">For news: red is what can be taken or done.</param>
    public static Label AddBadge(this Transform parent, string? name = null, bool quiet = false)
    {
        Image badge = parent.AddPicture(BadgePicture(quiet), 26, 26, name ?? "Badge").Free();
        badge.rectangle.Pin(new(1, 1), new(-6, -4), new(26, 26));
        badge.rectangle.pivot = new(.5f);
        badge.sceneObject.Add(
            new Row
            {
                margins = new(7, 0),
                alignment = new(.5f),
                growsWide = true,
                leastSize = new(26, 0),
            }
        );
        return badge.transform.AddText(TextStyles.OnBadge, align: new(.5f));
    }

    public static string BadgePicture(bool quiet) => quiet ? "mark/badge/quiet" : "mark/badge";

    /// <summary>The name of a place, on a slip of dark wood that is as long as the name.</summary>
    public static Label AddNameSlip(this Transform parent, string key = "", string? name = null)
    {
        Image slip = parent.AddPicture("window/slip", 60, 28, name ?? "Name").Free();
        slip.sceneObject.Add(
            new Row
            {
                margins = new(12, 0),
                alignment = new(.5f),
                growsWide = true,
                leastSize = new(60, 0),
            }
        );
        return slip.transform.AddText(TextStyles.OnWood, key, new(.5f));
    }

    /// <summary>An amount of money on dark wood, with its icon, and a plus if more can be had.</summary>
    public static Label AddMoney(this Transform parent, string icon, Action? more = null, string? name = null)
    {
        SceneObject made = parent.AddPicture("mark/money", 120, 36, name ?? icon).sceneObject;
        made.Add(
            new Row
            {
                margins = new(2, 0, more is null ? 14 : 2, 0),
                gap = 6,
                alignment = new(0, .5f),
                growsWide = true,
                fillsAcross = false,
            }
        );
        made.transform.AddIcon(icon);
        Label amount = made.transform.AddText(TextStyles.Money, align: new(1, .5f));
        if (more is not null)
            made.transform.AddIconButton("button/plus", clicked: more, name: "More");
        return amount;
    }
}
