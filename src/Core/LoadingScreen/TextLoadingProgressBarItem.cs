/*
 * Shows loading progress as text, by passing the fill amount on to the HorizontalTextFade of its
 * object.
 */
using Viruzurive.Core.Windows.Texts;

namespace Viruzurive.Core.LoadingScreen;

public sealed class TextLoadingProgressBarItem : LoadingProgressBarItem
{
    public override float fillAmount
    {
        set => Get<HorizontalTextFade>().fadeAmount = value;
    }
}
