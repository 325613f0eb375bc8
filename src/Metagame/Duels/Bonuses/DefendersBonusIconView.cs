using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Player.Duels.Bonuses;

namespace Viruzurive.Metagame.Duels.Bonuses;

/// <summary>A bonus that somebody's gate has. It explains itself while it is held.</summary>
public sealed class DefendersBonusIconView : ElementWithTooltip
{
    /// <summary>What the gate's own is called in the lobby.</summary>
    public const string Name = "GateBonus";

    private IDefendersBonusInfo? current;

    public required DefendersBonusSign sign { get; init; }

    /// <summary>In the place of none.</summary>
    public SceneObject? noBonusIcon { get; init; }

    public string detailedDescription => tooltipText;

    protected override string tooltipText => current is not { shortInfo: { } info, upgradeInfo: { } level } ? "" : Localization.Loc("pvp/ID_DEFENDERS_BUFF_INFO_NAME")
        .Replace("{[NAME]}", info.name).Replace("{[LEVEL]}", level.currentLevel.ToString(CultureInfo.InvariantCulture)) + "<br><br>" + info.description;

    public void FillWith(IDefendersBonusInfo? info)
    {
        Forget();
        current = info;
        if (current?.shortInfo is { } followed) followed.OnInfoChanged += Show;
        Show();
    }

    protected override void Created()
    {
        base.Created();
        disabledDoubleClick = true;
    }

    protected override void Destroyed()
    {
        Forget();
        base.Destroyed();
    }

    private void Show()
    {
        sign.Show(current?.shortInfo);
        if (noBonusIcon is not null) noBonusIcon.active = sign.mainIcon.sprite is null;
    }

    private void Forget()
    {
        if (current?.shortInfo is { } followed) followed.OnInfoChanged -= Show;
    }
}
