using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Duels.Rules;

namespace Viruzurive.Metagame.Duels.Rules;

/// <summary>The sign of the week's rule.</summary>
public sealed class WeeklyModifierIconView : ComponentUnderProfiler, IColliseumModifierPortrait
{
    public required Image icon { get; init; }

    /// <summary>The icon that is shown in a week without a rule.</summary>
    public required SceneObject noModifierIcon { get; init; }

    public void FillWith(IWeeklyModifierInfo info)
    {
        info.icon?.ConnectToPortrait(this);
        noModifierIcon.active = info.icon is null;
        if (info.icon is null)
            icon.sprite = null;
    }

    public T? GetIconRenderingComponent<T>()
        where T : class => icon as T;
}
