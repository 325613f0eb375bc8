using System.Reflection;
using Viruzurive.Battle.Rules.Matches;

namespace Viruzurive.Tests.Metagame.BattleSetup;

public sealed class BattleSaveTests
{
    /// <summary>A battle only goes on with the program that it was saved by. One made for a single processor would be another on the next.</summary>
    [Fact]
    public void The_rules_are_the_same_program_on_every_processor()
    {
        typeof(Match).Module.GetPEKind(out PortableExecutableKinds kind, out ImageFileMachine machine);

        Assert.Equal((PortableExecutableKinds.ILOnly, ImageFileMachine.I386), (kind, machine));
    }
}
