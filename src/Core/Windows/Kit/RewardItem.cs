using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Pictures;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Windows.Kit;

/// <summary>One thing of a reward. It explains itself while it is held.</summary>
public sealed class RewardItem : ElementWithTooltip
{
    private string tooltip = "";

    public required Image icon { get; init; }
    public Label? amount { get; init; }
    public SceneObject? amountContainer { get; init; }

    /// <summary>Whether the number is shown for a single thing.</summary>
    public bool showAmountOfOne { get; init; } = true;

    /// <summary>Whether lost things have another colour than gained ones.</summary>
    public bool changeColors { get; init; }
    public Vector4 positiveAmountColor { get; init; } = new(0, 1, 0, 1);
    public Vector4 negativeAmountColor { get; init; } = new(1, 0, 0, 1);

    public Sprite? iconSprite => icon.sprite;
    public Vector3 iconWorldPosition => new(icon.rectangle.worldMiddle, 0);
    protected override string tooltipText => tooltip;

    public void SetRewardElements(IRewardInfo info, int row)
    {
        sceneObject.name = info.GetRewardId(row); // effects find it by that
        icon.Show(info.GetRewardSpriteAt(row), info.GetRewardPicturePathAt(row));
        tooltip = WithName(Localization.Loc(info.GetRewardNameIdAt(row)), info.GetRewardTooltipAt(row));
        if (amount is null)
            return;
        int amountValue = info.GetRewardAmountAt(row);
        amount.text = amountValue == 1 && !showAmountOfOne ? "" : amountValue.ToString(CultureInfo.InvariantCulture);
        if (changeColors)
            amount.color = amountValue < 0 ? negativeAmountColor : positiveAmountColor;
        amount.sceneObject.active = amount.text.Length > 0;
        if (amountContainer is not null)
            amountContainer.active = amount.sceneObject.active;
    }

    /// <summary>
    /// Adds the thing's name to its explanation, unless that begins with it. Most explanations speak only of "it", and nothing else on the
    /// screen names the thing.
    /// </summary>
    private static string WithName(string name, string text) =>
        text.StartsWith(name, StringComparison.Ordinal) ? text : TextStyles.Titled(name, "\n" + text);
}
