/*
 * Hands an existing object to the serializer through a slot of the current thread: Into fills the
 * slot, and the CreateObject that Apply wraps empties it for the first object of exactly the
 * target's type.
 */
using System.Text.Json.Serialization.Metadata;

namespace Vostrel.Engine.Json;

/// <summary>Lets the reader take an object that exists where it would make the outermost one anew.</summary>
internal static class JsonFill
{
    [ThreadStatic] private static object? waiting;

    public static void Into(object target, Action read)
    {
        waiting = target;
        try
        {
            read();
        }
        finally
        {
            // Also when reading fails or never takes the target, so that no later read on this
            // thread picks it up.
            waiting = null;
        }
    }

    public static void Apply(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object || type.CreateObject is not { } create)
        {
            return;
        }

        type.CreateObject = () =>
        {
            if (waiting is not { } target || target.GetType() != type.Type)
            {
                return create();
            }

            // Emptied before the return, so nested objects of the same type are made anew.
            waiting = null;
            return target;
        };
    }
}
