using System.Reflection;
using Viruzurive.Common.Texts;
using Xunit.v3;

[assembly: Viruzurive.Tests.OwnTexts]

namespace Viruzurive.Tests;

/// <summary>
/// A test may leave a running game behind, and with it the game's texts. The next test on this thread must not use them, since it may look
/// for a text's key.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class OwnTexts : BeforeAfterTestAttribute
{
    [ThreadStatic]
    private static ITextTable? left;

    public override void Before(MethodInfo methodUnderTest, IXunitTest test)
    {
        if (Localization.table == left)
            Localization.table = null;
    }

    public override void After(MethodInfo methodUnderTest, IXunitTest test) => left = Localization.table;
}
