using System.Reflection;
using Viruzurive.Common.Texts;
using Xunit.v3;

[assembly: Viruzurive.Tests.OwnTexts]

namespace Viruzurive.Tests;

/// <summary>Somebody may leave a game behind as it runs. The next test on this thread must not speak with its texts: it may look for a key.</summary>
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
