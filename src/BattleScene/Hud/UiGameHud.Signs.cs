/*
 * Builds and fills two signs of the HUD, each with a tooltip: one for the battle's modifier, one
 * for its passive bonus. AddSigns makes both hidden, and SetModifierInfo or SetPassiveInfo shows
 * its sign once there is something to tell. The texts lie in fields that the tooltipText overrides
 * read, so a later call replaces the text without building the sign anew.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Core.Windows.Touch;

namespace Viruzurive.BattleScene.Hud;

/// <summary>The HUD's signs for what is special in this battle: a rule for all, and a bonus for one side.</summary>
public sealed partial class UiGameHud
{
    public required ColliseumModifierPortrait modifierIcon { get; init; }
    public required ColliseumPassiveBattleIcon passiveIcon { get; init; }

    public void SetModifierInfo(IColliseumModifierInfo info)
    {
        modifierIcon.sceneObject.active = true;
        info.icon.ConnectToPortrait(modifierIcon);
        modifierIcon.SetTooltip(info.description);
    }

    public void SetPassiveInfo(IPassiveBattleIconInfo info)
    {
        passiveIcon.sceneObject.active = true;
        passiveIcon.SetInfo(info);
    }
}

/// <summary>The sign of the special rule. Holding it explains the rule.</summary>
public sealed class ColliseumModifierPortrait : ElementWithTooltip, IColliseumModifierPortrait
{
    private string description = "";

    public required Image icon { get; init; }
    protected override string tooltipText => description;

    public void SetTooltip(string text) => description = text;

    /// <summary>
    /// Gives null when T is a type that the Image is not, so a caller has to be ready for that.
    /// </summary>
    public T? GetIconRenderingComponent<T>()
        where T : class => icon as T;
}

/// <summary>The sign of the bonus: who gets it, and what it does.</summary>
public sealed class ColliseumPassiveBattleIcon : ElementWithTooltip
{
    private string tooltip = "";

    public required ColliseumPassivePortrait mainIcon { get; init; }
    public required ColliseumPassivePortrait smallIcon1 { get; init; }
    public required ColliseumPassivePortrait smallIcon2 { get; init; }
    protected override string tooltipText => tooltip;

    public void SetInfo(IPassiveBattleIconInfo info)
    {
        tooltip = info.tooltip;
        mainIcon.ShowWith(info.mainIcon);
        smallIcon1.ShowWith(info.smallIcon1);
        smallIcon2.ShowWith(info.smallIcon2);
    }
}

internal static class SignParts
{
    private const float Size = 44,
        Small = 20;

    /// <summary>Adds both signs to the left of the menu button.</summary>
    public static (ColliseumModifierPortrait Modifier, ColliseumPassiveBattleIcon Passive) AddSigns(this Transform options)
    {
        // C# evaluates the receiver before the argument, so the place exists by the time FindChild
        // looks for "Modifier". Adding it later would leave the search with nothing to find.
        ColliseumModifierPortrait modifier = AddPlace(options, "Modifier", 1)
            .Add(
                new ColliseumModifierPortrait
                {
                    icon = options.FindChild("Modifier")!.AddSign("Icon", new(.5f), Size).Get<Image>(),
                    tooltipAlign = new(1, 0),
                    tooltipPivot = new(1, 1),
                    tooltipOffset = new(0, -6),
                }
            );
        SceneObject place = AddPlace(options, "Passive", 2);
        ColliseumPassiveBattleIcon passive = place.Add(
            new ColliseumPassiveBattleIcon
            {
                mainIcon = place.transform.AddSign("Icon", new(.5f), Size),
                smallIcon1 = place.transform.AddSign("First", new(.15f, .1f), Small),
                smallIcon2 = place.transform.AddSign("Second", new(.85f, .1f), Small),
                tooltipAlign = new(1, 0),
                tooltipPivot = new(1, 1),
                tooltipOffset = new(0, -6),
            }
        );
        // Without this, both would stand empty in a battle that sets no info for them.
        modifier.sceneObject.active = passive.sceneObject.active = false;
        return (modifier, passive);
    }

    private static SceneObject AddPlace(Transform options, string name, int number)
    {
        // Places stand 44 + 8 = 52 apart: number 1 is moved by -52 and number 2 by -104, so each
        // sign needs a number of its own.
        SceneObject place = options.AddPlace(name).Pin(Vector2.One, new(-number * (Size + 8), 0), new(Size)).sceneObject;
        place.Add<TouchArea>();
        return place;
    }

    private static ColliseumPassivePortrait AddSign(this Transform place, string name, Vector2 at, float size)
    {
        SceneObject sign = place.AddPlace(name).Pin(at, Vector2.Zero, new(size)).sceneObject;
        // With the pivot in its middle a sign is centred on its point whatever its size, which
        // suits the icon of 44 and the small ones of 20 alike.
        sign.rectangle.pivot = new(.5f);
        sign.Add(new Image());
        // The bonus fills its signs through this portrait, while the modifier takes only the Image
        // beside it.
        return sign.Add<ColliseumPassivePortrait>();
    }
}
