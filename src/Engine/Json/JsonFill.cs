using System.Text.Json.Serialization.Metadata;

namespace Vostrel.Engine.Json;

/// <summary>Lets the reader take an object that exists where it would make the outermost one anew.</summary>
internal static class JsonFill
{
    [ThreadStatic] private static object? _target;

    public static void Into(object target, Action read)
    {
        _target = target;
        try
        {
            read();
        }
        finally
        {
            _target = null;
        }
    }

    public static void Apply(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object || type.CreateObject is not { } create)
            return;

        type.CreateObject = () =>
        {
            if (_target is not { } target || target.GetType() != type.Type)
                return create();

            _target = null;
            return target;
        };
    }
}
