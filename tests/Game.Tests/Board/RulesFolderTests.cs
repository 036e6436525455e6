/*
 * Keeps the namespace of the rules free of the engine by reading compiled code. It gathers the
 * field types of all types there, and each type or member that their method bodies name, and fails
 * if one comes from the engine's assembly. UsedMembers walks the instructions of a method, with
 * OperandSize telling how far to step.
 */
using System.Reflection;
using System.Reflection.Emit;
using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.Tests.Board;

public sealed class RulesFolderTests
{
    /// <summary>
    /// DeclaredOnly leaves out inherited members, whose code belongs to other types.
    /// </summary>
    private const BindingFlags Everything =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Two-byte codes have 0xFE as their high byte, so as a short their keys are negative.
    /// </summary>
    private static readonly Dictionary<short, OpCode> OpCodesByValue = typeof(OpCodes).GetFields()
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value);

    [Fact]
    public void The_rules_know_nothing_of_the_engine()
    {
        var rules = typeof(LevelPlay).Assembly.GetTypes().Where(type => type.Namespace == typeof(LevelPlay).Namespace).ToArray();
        // MethodBase covers methods, constructors and property accessors. Nested types carry the
        // same namespace, so the bodies of lambdas are searched too.
        var used = rules.SelectMany(type => type.GetMembers(Everything)).OfType<MethodBase>().SelectMany(UsedMembers);

        // Without this, a changed namespace would leave nothing to search and the test would pass.
        Assert.NotEmpty(rules);
        Assert.DoesNotContain(
            rules.SelectMany(type => type.GetFields(Everything)).Select(field => field.FieldType)
                .Concat(used.Select(member => member as Type ?? member.DeclaringType))
                .OfType<Type>(),
            type => type.Assembly.GetName().Name == "Vostrel.Engine");
    }

    /// <summary>All types and members that the code of a method names.</summary>
    private static IEnumerable<MemberInfo> UsedMembers(MethodBase method)
    {
        // Abstract methods have no body and yield nothing.
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var at = 0; at < code.Length;)
        {
            // The bytes FE 01 are looked up as 0xFE01; any other first byte is a whole code by
            // itself.
            var opCode = code[at] == 0xFE ? OpCodesByValue[(short)(0xFE00 | code[at + 1])] : OpCodesByValue[code[at]];
            at += opCode.Size;
            if (opCode.OperandType is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
            {
                // The operand is a token, which may refer to type parameters; the generic
                // arguments are needed to resolve it.
                yield return method.Module.ResolveMember(
                    BitConverter.ToInt32(code, at),
                    method.DeclaringType!.GetGenericArguments(),
                    method.IsGenericMethod ? method.GetGenericArguments() : [])!;
            }

            // Must land exactly on the next instruction, or operand bytes would be read as codes.
            at += OperandSize(opCode, code, at);
        }
    }

    /// <summary>
    /// A switch holds a count and then one 4-byte target each, so three targets take 4 + 4 × 3 = 16
    /// bytes.
    /// </summary>
    private static int OperandSize(OpCode opCode, byte[] code, int at) => opCode.OperandType switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
        _ => 4,
    };
}
