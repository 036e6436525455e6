namespace Vostrel.Services.Exceptions;

public sealed class PLExceptionService : ModuleService<ExtendedExceptionModule>
{
    public ExtendedExceptionModule GetModule() => Module;
}
