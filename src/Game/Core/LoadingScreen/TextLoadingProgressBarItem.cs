/*
 * Shows progress by passing the fill amount to the object's HorizontalTextFade.
 */
using Viruzurive.Game.Core.Windows.Texts;

namespace Viruzurive.Game.Core.LoadingScreen;

public sealed class TextLoadingProgressBarItem : LoadingProgressBarItem
{
    public override float fillAmount { set => Get<HorizontalTextFade>().fadeAmount = value; }
}
