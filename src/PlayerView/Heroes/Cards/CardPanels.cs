using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Tweens;
using Viruzurive.Player.Heroes.Commands;

namespace Viruzurive.PlayerView.Heroes.Cards;

/// <summary>Whether a number on the card has risen or fallen since the equipment changed.</summary>
public enum StatAnimation
{
    None = 0,
    Increase = 1,
    Decrease = 2,
}

/// <summary>A number of the card, which shows when it rises or falls.</summary>
public sealed class StatLine : ElementWithTooltip
{
    private const float defaultStatScale = 1,
        statAnimationMaxScale = 1.5f,
        statAnimationDuration = 1;
    private Vector4? usual;
    private static readonly Vector4 statIncreaseAnimationColor = new(.18f, .55f, .2f, 1),
        statDecreaseAnimationColor = new(.78f, .16f, .13f, 1);

    private string? about;

    public required LocalizedText title { get; init; }
    public required Label value { get; init; }

    /// <summary>The key of the number's name. The key of its explanation is the same with "_ABOUT" at the end.</summary>
    public required string tooltipId { get; init; }
    public StatAnimation pending { get; set; }

    protected override string tooltipText => $"<b>{Localization.Loc(tooltipId)}</b><br>{about ?? Localization.Loc(tooltipId + "_ABOUT")}";

    /// <summary>Says what the number means where each hero has something else.</summary>
    public void Explain(string titleId, string about) => (title.key, this.about) = (titleId, about);

    /// <param name="addition">The points that the battle adds; shown in brackets.</param>
    public void FillWith(int points, int addition, string unit = "") =>
        value.text =
            addition == 0
                ? string.Create(CultureInfo.InvariantCulture, $"{points}{unit}")
                : string.Create(
                    CultureInfo.InvariantCulture,
                    $"{points}{unit}<color={CommandPanel.Highlight}> ({(addition > 0 ? "+" : "")}{addition}{unit})</color>"
                );

    public void PlayPending()
    {
        if (pending == StatAnimation.None)
            return;
        usual ??= value.color;
        value.color = pending == StatAnimation.Increase ? statIncreaseAnimationColor : statDecreaseAnimationColor;
        pending = StatAnimation.None;
        world.tweens.Sequence().Append(Grow(statAnimationMaxScale)).Append(Grow(defaultStatScale)).For(value);

        Tween Grow(float to) =>
            world.tweens.To(
                () => value.transform.localScale.X,
                scale => value.transform.localScale = new(scale),
                to,
                statAnimationDuration / 2
            );
    }

    public void Forget()
    {
        pending = StatAnimation.None;
        if (usual is { } colour)
            value.color = colour;
    }
}

/// <summary>The hero's level, and the experience that he needs for the next.</summary>
public sealed class HeroLevelPanel : ElementWithTooltip
{
    private string tooltip = "";

    public required Label level { get; init; }

    /// <summary>The monument that has to be built before the hero can rise further.</summary>
    public required Label monument { get; init; }

    protected override string tooltipText => tooltip;

    public void FillWith(int level, string tooltip, string raisingMonument)
    {
        this.level.text = level.ToString(CultureInfo.InvariantCulture);
        this.tooltip = tooltip;
        monument.text = raisingMonument;
        monument.transform.parent!.sceneObject.active = raisingMonument.Length > 0;
    }
}

/// <summary>A hero's class, race or kindred, and what it brings.</summary>
public sealed class HeroTypePanel : ElementWithTooltip
{
    private string description = "";

    public required Label nameLabel { get; init; }
    public required Image icon { get; init; }

    protected override string tooltipText => description;

    public void FillWith(string name, string description, Sprite? icon)
    {
        (nameLabel.text, this.icon.sprite, this.description) = (name, icon, description);
        sceneObject.active = name.Length > 0;
    }
}

/// <summary>One spell: its picture, what it does with this hero's might, and what it costs.</summary>
public sealed class CommandPanel : ComponentUnderProfiler
{
    /// <summary>The colour of highlighted text on parchment.</summary>
    internal const string Highlight = "#8C2B43";

    private const string Price = "\n\n"; // stands before the price, which is written in the corner here

    public required ImageCommandIconWithTooltip icon { get; init; }
    public required Label nameLabel { get; init; }
    public required Label priceLabel { get; init; }
    public required Label description { get; init; }

    public void FillWith(ICommandShortInfo? info)
    {
        sceneObject.active = info is not null;
        if (info is null)
            return;
        info.iconResource.ConnectToIcon(icon);
        icon.SetTooltip($"{info.name}<br>{info.description}");
        string[] parts = OnPaper(info.description).Split(Price, 2);
        (nameLabel.text, description.text, priceLabel.text) = (info.name, parts[0], parts.Length > 1 ? GetElements(parts[1]) : "");
    }

    // The corner of the panel shows the price's icons and numbers only, without the word before them.
    private static string GetElements(string price) => price[Math.Max(0, price.IndexOf("<sprite", StringComparison.Ordinal))..];

    /// <summary>Replaces the colour of numbers, which is made for dark tooltips, by one that can be read on parchment.</summary>
    internal static string OnPaper(string text) => text.Replace(CommandDescriptionInterpreter.DEFAULT_COLOR_BLUE, Highlight);
}
