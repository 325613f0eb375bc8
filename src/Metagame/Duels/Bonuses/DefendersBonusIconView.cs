using System.Globalization;
using Viruzurive.Common.Texts;

namespace Viruzurive.Metagame.Duels.Bonuses;

/// <summary>The icon of the bonus that a player's gate uses. Holding it shows a description.</summary>
public sealed class DefendersBonusIconView : DefendersBonusElement
{
    /// <summary>The object's name for the icon of the player's own gate in the lobby.</summary>
    public const string Name = "GateBonus";

    public required DefendersBonusSign sign { get; init; }

    /// <summary>The icon that is shown instead when the gate has no bonus.</summary>
    public SceneObject? noBonusIcon { get; init; }

    public string detailedDescription => tooltipText;

    protected override string tooltipText =>
        current is not { shortInfo: { } info, upgradeInfo: { } level }
            ? ""
            : Localization
                .Loc("pvp/ID_DEFENDERS_BUFF_INFO_NAME")
                .Replace("{[NAME]}", info.name)
                .Replace("{[LEVEL]}", level.currentLevel.ToString(CultureInfo.InvariantCulture))
                + "<br><br>"
                + info.description;

    protected override void Show()
    {
        sign.Show(current?.shortInfo);
        if (noBonusIcon is not null)
            noBonusIcon.active = sign.mainIcon.sprite is null;
    }
}
